import { drawPicture, readPicture, toPng, type PosterFormat } from '../pictures';
import type { ShopRequest } from '../shop-request';
import type { SiteAnswer } from '.';

const LARGEST = 2000;
const ownSizes: Record<'product' | 'logo' | PosterFormat, [width: number, height: number]> = {
  product: [800, 800],
  logo: [320, 160],
  banner: [750, 1334],
  promotion: [752, 468],
  tile: [752, 1000],
};

/** "-632eb90" before the ending asks for 400 by 400. A "-c" after it asks to fill them, which every picture does. */
function readSize(path: string) {
  const [, start, size, ending] = /^(.*)-([0-9a-f]{7})(?:-c)?(\.\w+)$/.exec(path) ?? [];
  if (!size) return { name: path };
  const measures = Number.parseInt(size, 16) - 100_000_000;
  const fit = (length: number) => Math.min(Math.max(length, 1), LARGEST);
  return {
    name: `${start}${ending}`,
    size: [fit(Math.floor(measures / 10_000)), fit(measures % 10_000)] as const,
  };
}

export async function servePicture({ path, headers }: ShopRequest): Promise<SiteAnswer> {
  const { name, size } = readSize(path);
  const picture = readPicture(name);
  // For a picture that is missing the app has a placeholder of its own.
  if (!picture) return { status: 404 };

  const [width, height] = size ?? ownSizes[picture.type === 'poster' ? picture.format : picture.type];
  const svg = drawPicture(picture, width, height);
  const cache = { headers: { 'cache-control': 'max-age=3600', vary: 'accept' } };
  // The picture views of a phone need a raster, and don't name SVG among what they take.
  return headers.accept?.includes('image/svg+xml')
    ? { status: 200, type: 'image/svg+xml', body: svg, ...cache }
    : { status: 200, type: 'image/png', body: await toPng(svg), ...cache };
}
