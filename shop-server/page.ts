import { readFile } from 'node:fs/promises';
import { extname, join } from 'node:path';
import type { BuildSettings } from '../source/platform/build-settings.types';

const types: Record<string, string> = {
  '.css': 'text/css',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.webm': 'video/webm',
  '.woff2': 'font/woff2',
};

/** A file of the built page; every path without an ending is the app itself. */
export async function servePage(folder: string, path: string, settings: BuildSettings) {
  const type = types[extname(path)];
  try {
    if (type) return { status: 200, type, body: await readFile(join(folder, path)) };
    const page = await readFile(join(folder, 'index.html'), 'utf8');
    const script = `<script>window.buildSettings = ${JSON.stringify(settings).replaceAll('<', '\\u003c')}</script>`;
    return { status: 200, type: 'text/html; charset=utf-8', body: page.replace('</head>', () => `${script}</head>`) };
  } catch {
    const body = type ? 'No such file' : 'The page is not built yet: npm run page';
    return { status: 404, type: 'text/plain; charset=utf-8', body };
  }
}
