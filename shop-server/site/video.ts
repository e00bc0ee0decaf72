import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { ShopRequest } from '../shop-request';
import { composePage, escapeHtml } from './html';
import type { SiteAnswer } from '.';

// VP9, because free builds of Chromium don't play H.264.
const overview = readFileSync(join(__dirname, 'overview.mp4'));

/** One short film under every name that ends in "mp4"; any other path is the player of the video service. */
export function serveVideo({ path, headers }: ShopRequest): SiteAnswer {
  if (!path.endsWith('.mp4')) {
    const id = escapeHtml(decodeURIComponent(path.split('/')[2] ?? ''));
    return composePage('ua', id, '<video controls preload="none" src="/video/review.mp4"></video>');
  }
  // Without ranges a browser can't go back to the start, so the film would not repeat.
  const [, first = '', last = ''] = /^bytes=(\d+)-(\d*)$/.exec(headers.range ?? '') ?? [];
  if (!first) return { status: 200, type: 'video/mp4', body: overview, headers: { 'accept-ranges': 'bytes' } };
  const body = overview.subarray(Number(first), last ? Number(last) + 1 : undefined);
  const range = `bytes ${first}-${Number(first) + body.length - 1}/${overview.length}`;
  return { status: 206, type: 'video/mp4', body, headers: { 'accept-ranges': 'bytes', 'content-range': range } };
}
