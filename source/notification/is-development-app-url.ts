import { appConfig } from '../core/config';

/** A tester's accounts on stage and dev must not get the customers' pushes, nor stand among their contacts. */
export const isDevelopmentAppUrl = () => appConfig.environment !== 'production';
