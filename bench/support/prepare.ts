import { installBrowser } from '../../scripts/browser';
import { build } from '../../scripts/build';

export default async function prepare() {
  await installBrowser();
  process.env.E2E_PAGE = await build('page');
}
