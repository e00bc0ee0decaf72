import { accessSync, constants, existsSync, readFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from '@playwright/test';
import { run } from './steps';

/** The machine's own Chromium; without one, Playwright takes the browser that it downloaded. */
export function findBrowser(): string | undefined {
  const names = ['chromium', 'chromium-browser', 'google-chrome'];
  const folders: string[] = (process.env.PATH ?? '').split(delimiter);
  return names.flatMap((name) => folders.map((folder) => join(folder, name))).find(isProgram);
}

/** Gets a browser where the machine has none: Debian's package comes with all that it needs, but only root may. */
export async function installBrowser() {
  if (findBrowser() || existsSync(chromium.executablePath())) return;
  const isRoot = process.getuid?.() === 0;
  // Not its relatives: on Ubuntu the package of that name holds no browser.
  const isDebian = existsSync('/etc/os-release') && /^ID=debian$/m.test(readFileSync('/etc/os-release', 'utf8'));
  const noQuestions = { DEBIAN_FRONTEND: 'noninteractive' };
  if (isRoot && isDebian) {
    try {
      await run('apt-get', ['update']);
      await run('apt-get', ['install', '--yes', '--no-install-recommends', 'chromium'], noQuestions);
      return;
    } catch {
      // Playwright's download may still be within reach.
    }
  }
  await run('playwright', ['install', 'chromium', ...(isRoot && !isDebian ? ['--with-deps'] : [])], noQuestions);
}

function isProgram(path: string) {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}
