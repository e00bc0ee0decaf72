import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Page } from '@playwright/test';
import type { Aim } from './aims';
import { report } from './bench';

export const compressedSize = (content: string | Buffer) => gzipSync(content).length;

/** Returns the contents of all files with this ending, anywhere in a build's folder. */
export const readFiles = (folder: string, ending: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((name) => name.endsWith(ending))
    .map((name) => readFileSync(join(folder, name)));

/** The compressed bytes of the scripts that the page has loaded so far. */
export async function loadedScriptBytes(page: Page) {
  const addresses = await page.evaluate(() => performance.getEntriesByType('resource').map(({ name }) => name));
  const paths = addresses.map((address) => new URL(address).pathname).filter((path) => path.endsWith('.js'));
  return paths.reduce((sum, path) => sum + compressedSize(readFileSync(join(process.env.E2E_PAGE!, path))), 0);
}

/** Returns how many bytes of memory the page uses after a garbage collection. */
export async function heapBytes(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('HeapProfiler.collectGarbage');
  return (await session.send('Runtime.getHeapUsage')).usedSize;
}

/** The aim is in kB. */
export const reportBytes = (name: string, bytes: number, { aim }: { aim?: Aim } = {}) =>
  report(name, bytes / 1000, { unit: 'kB', aim });
