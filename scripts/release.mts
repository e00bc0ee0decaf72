import { spawnSync } from 'node:child_process';
import { existsSync, rmSync } from 'node:fs';
import { findSdk, generateProject } from './android-project';
import { offline } from './build';
import { stopWrongRelease } from './release-settings';
import { step } from './steps';

// Builds the `.aab` file for the app store, with the build settings from the environment and `.env`.

// Gradle doesn't read .env by itself.
if (existsSync('.env')) process.loadEnvFile();
stopWrongRelease();
const sdk = findSdk();

// Deletes android/ first, because it may contain website hosts and the JavaScript bundle from an earlier build with
// other settings.
rmSync('android', { recursive: true, force: true });
const { failed } = await step('Android project', () => generateProject([]));
if (failed) process.exit(1);

const { status } = spawnSync('./gradlew', [':app:bundleRelease'], {
  cwd: 'android',
  stdio: 'inherit',
  env: { ...process.env, ...offline, ANDROID_HOME: sdk },
});
if (status !== 0) process.exit(1);

const use = process.env.SIGNING_KEY_FILE ? 'for the store' : 'for testing only';
console.log(`\nSigned ${use}: android/app/build/outputs/bundle/release/app-release.aab`);
if (!existsSync('android/app/google-services.json')) {
  console.log('It has neither pushes nor analytics, because there is no google-services.json.');
}
