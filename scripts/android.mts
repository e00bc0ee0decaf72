import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { findPhones, findSdk, generateProject } from './android-project';
import { runBundler, settingsFor } from './bundler';
import { startLocalShop } from './serve';
import { run, step } from './steps';

const sdk = findSdk();
const adb = join(sdk, 'platform-tools/adb');
const phones = await findPhones(adb);
const { url } = await startLocalShop();
// Lets the phone or emulator find the shop at the same address as this machine does.
const port = `tcp:${new URL(url).port}`;
if (phones.length > 0) {
  const { failed } = await step("the phone's way to the shop", () => run(adb, ['reverse', port, port]));
  if (failed) process.exit(1);
} else {
  // Expo will start an emulator.
  const tunnel = spawn(adb, ['wait-for-device', 'reverse', port, port], { stdio: ['ignore', 'ignore', 'inherit'] });
  tunnel.on('exit', (code) => code && console.error("The emulator won't reach the shop, because adb reverse failed."));
  process.on('exit', () => tunnel.kill());
}

// Each time, so that android/ follows app.json and the settings. Not from nothing, which would cost a whole build.
const { failed } = await step('Android project', () => generateProject(['--no-clean'], settingsFor(url)));
if (failed) process.exit(1);

const { ANDROID_SERIAL: chosen } = process.env;
const device = chosen ? ['--device', chosen] : [];
await runBundler(['run:android', ...device, ...process.argv.slice(2)], url, { ANDROID_HOME: sdk });
