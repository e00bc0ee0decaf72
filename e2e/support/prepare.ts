import { installBrowser } from '../../scripts/browser';
import { build, removeOld } from '../../scripts/build';

export async function preparePage(name: 'page' | 'page-in-one') {
  await installBrowser();
  process.env.E2E_PAGE ??= await build(name);
  removeOld('dist/e2e');
}

export default () => preparePage('page-in-one');
