import type { BuildSettings } from './build-settings.types';
import { builtInSettings } from './built-in-settings';

// A release is always for customers, even if `buildEnv` is missing or set to something else.
export const buildSettings: BuildSettings = __DEV__ ? builtInSettings : { ...builtInSettings, buildEnv: 'production' };
