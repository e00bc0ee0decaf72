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

/** The app in a browser, with its settings written into it. */
export async function servePage(folder: string, settings: BuildSettings) {
  try {
    const page = await readFile(join(folder, 'index.html'), 'utf8');
    const script = `<script>window.buildSettings = ${JSON.stringify(settings).replaceAll('<', '\\u003c')}</script>`;
    return { status: 200, type: 'text/html; charset=utf-8', body: page.replace('</head>', () => `${script}</head>`) };
  } catch {
    return { status: 404, type: 'text/plain; charset=utf-8', body: 'The page is not built yet: npm run page' };
  }
}

/** A file that the page asks for; null where the path names none. */
export async function servePageFile(folder: string, path: string) {
  const type = types[extname(path)];
  if (!type) return null;
  // The bundler names these after their content, so a browser never has to ask again.
  const headers = { 'cache-control': /^\/(_expo|assets)\//.test(path) ? 'max-age=31536000, immutable' : 'no-cache' };
  try {
    // An absolute path stays below its root when it is made plain, so nothing above the folder can be read.
    return { status: 200, type, headers, body: await readFile(join(folder, normalize(decodeURIComponent(path)))) };
  } catch {
    return { status: 404, type: 'text/plain; charset=utf-8', body: 'No such file' };
  }
}
