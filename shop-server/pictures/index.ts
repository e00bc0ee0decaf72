import { renderAsync } from '@resvg/resvg-js';
import { drawLogo } from './logo';
import { paints } from './marks';
import type { Picture } from './names';
import { drawPoster } from './poster';
import { drawProduct } from './product';

export * from './names';

function drawContent(picture: Picture, width: number, height: number) {
  if (picture.type === 'logo') return drawLogo(picture.brand, width, height);
  if (picture.type === 'poster') return drawPoster(picture.text, picture.product, width, height);
  const area = { x: width * 0.07, y: height * 0.09, width: width * 0.86, height: height * 0.82 };
  return `<rect width="${width}" height="${height}" fill="#f1f2f4"/>${drawProduct(picture.product, area)}`;
}

/** Draws a picture as SVG. The layout depends on the size, so the picture always fills it and needs no cropping. */
export const drawPicture = (picture: Picture, width: number, height: number) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">` +
  `<defs>${paints}</defs>${drawContent(picture, width, height)}</svg>`;

/**
 * Converts an SVG picture to PNG, for views that can't show SVG. Runs on another thread, so that no call waits for it.
 */
export const toPng = async (svg: string) => (await renderAsync(svg, { font: { loadSystemFonts: false } })).asPng();
