import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { findSdk, generateProject } from './android-project';
import { runBundler, settingsFor } from './bundler';
import { openShop } from './serve';
import { step } from './steps';

const sdk = findSdk();
const { url } = await openShop();
// Each time, so that android/ follows app.json and the settings. Not from nothing, which would cost a whole build.
const { failed } = await step('Android project', () => generateProject(['--no-clean'], settingsFor(url)));
if (failed) process.exit(1);

// Lets the phone or emulator find the shop at the same address as this machine does.
const port = `tcp:${new URL(url).port}`;
const tunnel = spawn(join(sdk, 'platform-tools/adb'), ['wait-for-device', 'reverse', port, port], { stdio: 'ignore' });
tunnel.on('error', () => console.error("The phone won't reach the shop: the SDK lacks its platform tools."));
process.on('exit', () => tunnel.kill());

await runBundler(['run:android', ...process.argv.slice(2)], url, { ANDROID_HOME: sdk });
