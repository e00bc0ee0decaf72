import { build, removeOld } from '../../scripts/build';

export default async function prepare() {
  process.env.E2E_PAGE ??= await build('page');
  removeOld('dist/e2e');
}
