import { readFile } from 'node:fs/promises';
import { extname, join, normalize } from 'node:path';
import type { BuildSettings } from '../source/platform/build-settings/build-settings.types';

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
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};

/** The page that runs the app in a browser, with the app's settings inserted. */
export async function servePage(folder: string, settings: BuildSettings) {
  try {
    const page = await readFile(join(folder, 'index.html'), 'utf8');
    const script = `<script>window.buildSettings = ${JSON.stringify(settings).replaceAll('<', '\\u003c')}</script>`;
    return { status: 200, type: 'text/html; charset=utf-8', body: page.replace('</head>', () => `${script}</head>`) };
  } catch {
    return { status: 404, type: 'text/plain; charset=utf-8', body: 'The page is not built yet: npm run page' };
  }
}

/** Returns a file that the app's page requests, or null if its ending is not in `types`. */
export async function servePageFile(folder: string, path: string) {
  const type = types[extname(path)];
  if (!type) return null;
  // The bundler names the files in these folders after their content, so a browser never has to request them again.
  const headers = { 'cache-control': /^\/(_expo|assets)\//.test(path) ? 'max-age=31536000, immutable' : 'no-cache' };
  try {
    // `normalize` never leads an absolute path above its root, so no file outside the folder can be read.
    return { status: 200, type, headers, body: await readFile(join(folder, normalize(decodeURIComponent(path)))) };
  } catch {
    return { status: 404, type: 'text/plain; charset=utf-8', body: 'No such file' };
  }
}
