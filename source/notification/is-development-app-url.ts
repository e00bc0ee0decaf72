import { appConfig } from '../core/config';

/**
 * Whether the app uses stage or dev. Testers' accounts there must not get pushes that are meant for customers, or
 * appear among the marketing service's contacts.
 */
export const isDevelopmentAppUrl = () => appConfig.environment !== 'production';
