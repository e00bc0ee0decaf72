import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import { join } from 'node:path';
import { offline } from './build';
import { run } from './steps';

/** The folder of the Android SDK. The program ends where that or anything else is missing that Gradle needs. */
export function findSdk() {
  const { ANDROID_HOME, ANDROID_SDK_ROOT, JAVA_HOME } = process.env;
  const usualPlaces = ['Android/Sdk', 'Android/sdk', 'Library/Android/sdk'].map((place) => join(homedir(), place));
  const sdk = [ANDROID_HOME, ANDROID_SDK_ROOT, ...usualPlaces].find((place) => place && existsSync(place));
  if (!sdk) {
    return stop(
      'There is no Android SDK here: install Android Studio, or let ANDROID_HOME name the folder of one.',
      '"npm start" shows the same app in a browser and needs none.',
    );
  }
  if (!existsSync(join(sdk, 'licenses/android-sdk-license'))) {
    return stop(
      `Nobody has accepted the licences of the Android SDK in ${sdk}.`,
      'Android Studio asks for that when its SDK Manager installs something, and so does "sdkmanager --licenses".',
    );
  }

  // Not `java`, which a machine may have without the compiler.
  const compiler = JAVA_HOME ? join(JAVA_HOME, 'bin/javac') : 'javac';
  const { stdout, stderr } = spawnSync(compiler, ['-version'], { encoding: 'utf8' });
  const [version] = /(?<=^javac )\S+/m.exec(`${stdout}${stderr}`) ?? [];
  if (!version || parseInt(version) < 17) {
    return stop(
      `Gradle needs a JDK, 17 or newer, and "${compiler}" is ${version ?? 'not there'}.`,
      'Install one, or let JAVA_HOME name the folder of one. Android Studio has its own, in the folder "jbr".',
    );
  }
  return sdk;
}

/** The phones and emulators that are attached. The program ends where nobody could tell which of them is meant. */
export async function findPhones(adb: string) {
  const list = await run(adb, ['devices']).catch(({ message }: Error) =>
    stop(message, "The SDK's platform tools don't run here. Android Studio's SDK Manager installs them."),
  );
  const phones = [...list.matchAll(/^(\S+)\t/gm)].map(([, name]) => name!);
  if (phones.length > 1 && !process.env.ANDROID_SERIAL) {
    stop(
      `More than one phone or emulator is attached: ${phones.join(', ')}.`,
      `Leave only one, or name it: ANDROID_SERIAL=${phones[0]} npm run android`,
    );
  }
  return phones;
}

/** A thrown error would bury the reason under a stack. */
function stop(...reason: string[]): never {
  console.error(reason.join('\n'));
  process.exit(1);
}

/** Makes android/ of app.json, app.config.ts and the settings. */
export const generateProject = (given: string[], settings: Record<string, string> = {}) =>
  run('expo', ['prebuild', ...given, '--platform=android', '--no-install'], { ...offline, CI: '1', ...settings });
