import { buildSettings } from '../platform/build-settings/build-settings';

const { productionSite, stageSite, devSite, buildEnv } = buildSettings;
const urlsOf = (site: string) => ({ API: `${site}/api`, APP_URL: site });

export const ENVIRONMENT_URLS = {
  production: urlsOf(productionSite),
  stage: urlsOf(stageSite),
  dev: urlsOf(devSite),
};
export type Environment = keyof typeof ENVIRONMENT_URLS;

/** Storage key of the environment. Production is not stored. */
export const ENVIRONMENT_KEY = 'env';

export const isProductionBuild = buildEnv === 'production';
/** Whether this is a development build, to which the bundler sends each saved change. */
export const IS_DEVELOPMENT = __DEV__;

/** Marks log records, statistics and delivery costs that belong to the app, as opposed to the chain's website. */
export const APP_PlATFORM = 'app';

/**
 * The current server and website. Don't copy these values: the app may switch to another environment while it starts.
 */
export const appConfig = {
  environment: 'production' as Environment,
  api: ENVIRONMENT_URLS.production.API,
  appUrl: ENVIRONMENT_URLS.production.APP_URL,
};

export const isEnvironment = (value: unknown): value is Environment =>
  typeof value === 'string' && Object.hasOwn(ENVIRONMENT_URLS, value);

export function setEnvironment(environment: Environment) {
  const { API, APP_URL } = ENVIRONMENT_URLS[environment];
  Object.assign(appConfig, { environment, api: API, appUrl: APP_URL });
}
