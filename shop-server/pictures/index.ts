import { Resvg } from '@resvg/resvg-js';
import { readPicture } from './names';

export * from './names';

const colours: Record<string, string> = { white: '#fff', black: '#222' };

/**
 * The SVG text of a picture. `path` is its address on the site without the size suffix; what it may say stands in
 * `names.ts`. `cropped` fills the whole size with the good, otherwise all of it shows.
 */
export function drawPicture(path: string, width: number, height: number, cropped = false) {
  const picture = readPicture(path);
  const colour = picture.type === 'product' ? (colours[picture.product.colour] ?? '#5578c8') : '#ccc';
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 400 400" preserveAspectRatio="xMidYMid ${cropped ? 'slice' : 'meet'}"><path fill="#f1f2f4" d="M-999-999h3000v3000h-3000z"/><rect x="80" y="120" width="240" height="160" rx="40" fill="${colour}"/></svg>`;
}

/** The same picture for views that can't show SVG. */
export const toPng = (svg: string): Buffer => new Resvg(svg, { font: { loadSystemFonts: false } }).render().asPng();
