import type { BuildSettings } from './build-settings.types';
import { builtInSettings } from './built-in-settings';

// A release is for customers, whatever was set or forgotten.
export const buildSettings: BuildSettings = __DEV__ ? builtInSettings : { ...builtInSettings, buildEnv: 'production' };
