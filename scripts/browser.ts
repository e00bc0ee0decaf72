import { accessSync, constants, existsSync, readFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from '@playwright/test';
import { run } from './steps';

// Chromium without its own windows needs half the computing time; Playwright's download is of the same kind.
const shell = 'chromium-headless-shell';

/** The machine's own Chromium; without one, Playwright takes the browser that it downloaded. */
export const findBrowser = () =>
  [shell, 'chromium', 'chromium-browser', 'google-chrome'].map(findProgram).find((path) => path !== undefined);

/** Gets a browser where the machine has none: Debian's package comes with all that it needs, but only root may. */
export async function installBrowser() {
  if (findProgram(shell) || existsSync(chromium.executablePath())) return;
  const isRoot = process.getuid?.() === 0;
  // Not its relatives: on Ubuntu the package of that name holds no browser.
  const isDebian = existsSync('/etc/os-release') && /^ID=debian$/m.test(readFileSync('/etc/os-release', 'utf8'));
  const noQuestions = { DEBIAN_FRONTEND: 'noninteractive' };
  if (isRoot && isDebian) {
    try {
      await run('apt-get', ['update']);
      await run('apt-get', ['install', '--yes', '--no-install-recommends', shell], noQuestions);
      return;
    } catch {
      // Another browser may be here, or Playwright's download within reach.
    }
  }
  if (findBrowser()) return;
  await run('playwright', ['install', 'chromium', ...(isRoot && !isDebian ? ['--with-deps'] : [])], noQuestions);
}

function findProgram(name: string): string | undefined {
  const folders: string[] = (process.env.PATH ?? '').split(delimiter);
  return folders.map((folder) => join(folder, name)).find(isProgram);
}

function isProgram(path: string) {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}
