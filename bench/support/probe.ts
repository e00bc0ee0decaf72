import type { JSHandle, Page } from '@playwright/test';
import { build } from 'esbuild';
import checks from '../../playwright.config';
import { openEmptyPage } from './opening';

/**
 * Bundles a module and everything that it imports into one script. If a file has a version for the browser
 * (`*.web.ts`), the script contains that version. The script stores the module's exports in the global variable
 * `probe`.
 */
export async function bundle(file: string) {
  const { outputFiles } = await build({
    entryPoints: [file],
    bundle: true,
    write: false,
    minify: true,
    keepNames: true,
    globalName: 'probe',
    jsx: 'automatic',
    alias: { 'react-native': 'react-native-web' },
    resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.js', '.json'],
    define: { __DEV__: 'false', global: 'globalThis', 'process.env': '{}', 'process.env.NODE_ENV': '"production"' },
  });
  return outputFiles[0]!.text;
}

/**
 * Loads a module into an empty page of the shop server and returns its exports, to measure a part of the app alone:
 *
 *   const probe = await loadProbe<typeof import('./core.probe')>(page, shop.url, 'bench/core.probe.ts');
 *   const ratio = await probe.evaluate(({ timeRequest }) => timeRequest());
 */
export async function loadProbe<Module>(page: Page, site: string, file: string): Promise<JSHandle<Module>> {
  await openEmptyPage(page, site);
  await page.addScriptTag({ content: await bundle(file) });
  return page.evaluateHandle('probe');
}

const { launchOptions } = checks.use!;

/**
 * With `bench.use(withoutJit)` at the top of a file, its pages only interpret JavaScript, as the phone's engine does.
 */
export const withoutJit = {
  launchOptions: { ...launchOptions, args: [...launchOptions!.args!, '--js-flags=--jitless'] },
};
