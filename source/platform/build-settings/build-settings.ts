import type { BuildSettings } from './build-settings.types';
import { builtInSettings } from './built-in-settings';

export const buildSettings: BuildSettings = builtInSettings;
