import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { SiteAnswer } from '.';
import type { ShopRequest } from '../shop-request';
import { escapeHtml } from './html';

const readFilm = (name: string) => readFileSync(join(__dirname, 'films', name));
const [overview, banner] = [readFilm('overview.mp4'), readFilm('banner.mp4')];

/** A video player that fills its frame and starts with one big button, like the players of video services. */
const composePlayer = (id: string) => `<!doctype html><html lang="uk">
<meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${escapeHtml(id)}</title>
<style>
  body { margin: 0; background: #000 }
  video { position: fixed; width: 100%; height: 100% }
  button { position: fixed; inset: 0; margin: auto; width: 56px; height: 56px; border: 0; border-radius: 50%;
    background: #363636 }
  button::before { content: ''; display: block; width: 16px; height: 20px; margin: 0 auto; translate: 2px;
    background: #fff; clip-path: polygon(0 0, 100% 50%, 0 100%) }
</style>
<video playsinline preload="metadata" src="/video/review.mp4"></video><button aria-label="Відтворити"></button>
<script>
  const [video, button] = document.querySelectorAll('video, button');
  button.onclick = () => {
    button.remove();
    video.controls = true;
    video.play();
  };
</script></html>`;

/**
 * Answers every path that ends in ".mp4" with a short video, and any other path with the player of the video service.
 */
export function serveVideo({ path, headers }: ShopRequest): SiteAnswer {
  if (!path.endsWith('.mp4')) {
    const id = decodeURIComponent(path.split('/')[2] ?? '');
    return { status: 200, type: 'text/html; charset=utf-8', body: composePlayer(id) };
  }
  const film = path.endsWith('/banner.mp4') ? banner : overview;
  // Without range requests, a browser can't go back to the start, so the video would not repeat.
  const [, first = '', last = ''] = /^bytes=(\d+)-(\d*)$/.exec(headers.range ?? '') ?? [];
  if (!first) return { status: 200, type: 'video/mp4', body: film, headers: { 'accept-ranges': 'bytes' } };
  if (Number(first) >= film.length) return { status: 416 };
  const body = film.subarray(Number(first), last ? Number(last) + 1 : undefined);
  const range = `bytes ${first}-${Number(first) + body.length - 1}/${film.length}`;
  return { status: 206, type: 'video/mp4', body, headers: { 'accept-ranges': 'bytes', 'content-range': range } };
}
