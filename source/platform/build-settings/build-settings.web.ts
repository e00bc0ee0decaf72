import type { BuildSettings } from './build-settings.types';
import { builtInSettings } from './built-in-settings';

declare global {
  /** Written into the page by the shop server. */
  var buildSettings: Partial<BuildSettings> | undefined;
}

export const buildSettings: BuildSettings = {
  ...builtInSettings,
  productionSite: builtInSettings.productionSite || (globalThis.location?.origin ?? ''),
  ...globalThis.buildSettings,
};
