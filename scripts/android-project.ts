import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import { join } from 'node:path';
import { offline } from './build';
import { run } from './steps';

/** The folder of the Android SDK; the program ends where there is none. */
export function findSdk() {
  const { ANDROID_HOME, ANDROID_SDK_ROOT } = process.env;
  const usualPlaces = ['Android/Sdk', 'Android/sdk', 'Library/Android/sdk'].map((place) => join(homedir(), place));
  const sdk = [ANDROID_HOME, ANDROID_SDK_ROOT, ...usualPlaces].find((place) => place && existsSync(place));
  if (sdk) return sdk;
  console.error('There is no Android SDK here: install Android Studio, or let ANDROID_HOME name the folder of one.');
  console.error('"npm start" shows the same app in a browser and needs none.');
  process.exit(1);
}

/** Makes android/ of app.json, app.config.ts and the settings. */
export const generateProject = (given: string[], settings: Record<string, string> = {}) =>
  run('expo', ['prebuild', ...given, '--platform=android', '--no-install'], { ...offline, CI: '1', ...settings });
