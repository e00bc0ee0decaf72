import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { SiteAnswer } from '.';
import type { ShopRequest } from '../shop-request';
import { composePage, escapeHtml } from './html';

const readFilm = (name: string) => readFileSync(join(__dirname, 'films', name));
const [overview, banner] = [readFilm('overview.mp4'), readFilm('banner.mp4')];

/** A short film under every name that ends in "mp4"; any other path is the player of the video service. */
export function serveVideo({ path, headers }: ShopRequest): SiteAnswer {
  if (!path.endsWith('.mp4')) {
    const id = escapeHtml(decodeURIComponent(path.split('/')[2] ?? ''));
    return composePage('ua', id, '<video controls preload="none" src="/video/review.mp4"></video>');
  }
  const film = path.endsWith('/banner.mp4') ? banner : overview;
  // Without ranges a browser can't go back to the start, so the film would not repeat.
  const [, first = '', last = ''] = /^bytes=(\d+)-(\d*)$/.exec(headers.range ?? '') ?? [];
  if (!first) return { status: 200, type: 'video/mp4', body: film, headers: { 'accept-ranges': 'bytes' } };
  if (Number(first) >= film.length) return { status: 416 };
  const body = film.subarray(Number(first), last ? Number(last) + 1 : undefined);
  const range = `bytes ${first}-${Number(first) + body.length - 1}/${film.length}`;
  return { status: 206, type: 'video/mp4', body, headers: { 'accept-ranges': 'bytes', 'content-range': range } };
}
