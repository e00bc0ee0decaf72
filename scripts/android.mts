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
// `adb reverse` lets the phone or emulator reach the shop server at the same URL as this machine.
const port = `tcp:${new URL(url).port}`;
if (phones.length > 0) {
  const { failed } = await step('connection from the phone to the shop server', () =>
    run(adb, ['reverse', port, port]),
  );
  if (failed) process.exit(1);
} else {
  // Expo will start an emulator.
  const tunnel = spawn(adb, ['wait-for-device', 'reverse', port, port], { stdio: ['ignore', 'ignore', 'inherit'] });
  tunnel.on('exit', (code) => code && console.error("The emulator won't reach the shop, because adb reverse failed."));
  process.on('exit', () => tunnel.kill());
}

// Updates android/ each time, so that it matches app.json and the settings. Doesn't delete it first, because Gradle
// would then have to build everything again.
const { failed } = await step('Android project', () => generateProject(['--no-clean'], settingsFor(url)));
if (failed) process.exit(1);

const { ANDROID_SERIAL: chosen } = process.env;
const device = chosen ? ['--device', chosen] : [];
await runBundler(['run:android', ...device, ...process.argv.slice(2)], url, { ANDROID_HOME: sdk });
