import { appConfig } from '../core/config';

/** The phone keeps the push token that the server has last taken under both: bare, and as `{ notificationToken }`. */
export const SET_NOTIFICATIONS_TOKEN = 'SET_NOTIFICATIONS_TOKEN';
export const NOTIFICATION_KEY = 'notification';

/** A tester's accounts on stage and dev must not get the customers' pushes, nor stand among their contacts. */
export const isDevelopmentAppUrl = () => appConfig.environment !== 'production';
