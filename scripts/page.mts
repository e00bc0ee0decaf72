import { rmSync, symlinkSync } from 'node:fs';
import { resolve } from 'node:path';
import { build } from './build';

// `dist/page` is where a shop server that is started by hand looks for the page.
const folder = await build('page');
rmSync('dist/page', { recursive: true, force: true });
symlinkSync(resolve(folder), 'dist/page', 'junction');
