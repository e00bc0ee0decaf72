import { buildSettings } from '../platform/build-settings/build-settings';

const { productionSite, stageSite, devSite, buildEnv } = buildSettings;
const urlsOf = (site: string) => ({ API: `${site}/api`, APP_URL: site });

export const ENVIRONMENT_URLS = {
  production: urlsOf(productionSite),
  stage: urlsOf(stageSite),
  dev: urlsOf(devSite),
};
export type Environment = keyof typeof ENVIRONMENT_URLS;

/** The phone keeps the environment here; production has no entry. */
export const ENVIRONMENT_KEY = 'env';

export const isProductionBuild = buildEnv === 'production';
/** The bundler runs beside the app and sends it each saved change. */
export const IS_DEVELOPMENT = __DEV__;

/** How records are tagged that come from the app rather than from the chain's web site. */
export const APP_PlATFORM = 'app';

/** The server and the site in use. To be read at each use: the start may put another environment here. */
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
