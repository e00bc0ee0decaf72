import { spawn } from 'node:child_process';
import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import { join } from 'node:path';
import { offline } from './build';
import { runBundler, settingsFor } from './bundler';
import { openShop } from './serve';
import { run, step } from './steps';

const { ANDROID_HOME, ANDROID_SDK_ROOT } = process.env;
const usualPlaces = ['Android/Sdk', 'Android/sdk', 'Library/Android/sdk'].map((place) => join(homedir(), place));
const sdk = [ANDROID_HOME, ANDROID_SDK_ROOT, ...usualPlaces].find((place) => place && existsSync(place));
if (!sdk) {
  console.error('There is no Android SDK here: install Android Studio, or let ANDROID_HOME name the folder of one.');
  console.error('"npm start" shows the same app in a browser and needs none.');
  process.exit(1);
}

const { url } = await openShop();
// Each time, so that android/ follows app.json and the settings. Not from nothing, which would cost a whole build.
const { failed } = await step('Android project', () =>
  run('expo', ['prebuild', '--platform=android', '--no-install', '--no-clean'], {
    ...offline,
    CI: '1',
    ...settingsFor(url),
  }),
);
if (failed) process.exit(1);

// Lets the phone or emulator find the shop at the same address as this machine does.
const port = `tcp:${new URL(url).port}`;
const tunnel = spawn(join(sdk, 'platform-tools/adb'), ['wait-for-device', 'reverse', port, port], { stdio: 'ignore' });
tunnel.on('error', () => console.error("The phone won't reach the shop: the SDK lacks its platform tools."));
process.on('exit', () => tunnel.kill());

await runBundler(['run:android', ...process.argv.slice(2)], url, { ANDROID_HOME: sdk });
