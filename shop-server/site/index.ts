import { servePage } from '../page';
import { drawPicture, toPng } from '../pictures';
import { readBuildSettings } from '../build-settings';
import type { Shop } from '../shop';
import type { ShopRequest } from '../shop-request';

export type SiteAnswer = {
  status: number;
  type?: string;
  body?: string | Uint8Array;
  headers?: Record<string, string>;
};

/** Everything that the shop gives out beside the API: the app's page, pictures and the few pages that the app opens. */
export async function serveSite(shop: Shop, request: ShopRequest, pageFolder: string): Promise<SiteAnswer> {
  const { path, site } = request;
  if (path.startsWith('/marketing/')) return { status: 204 };
  if (path.startsWith('/img/')) return servePicture(request);
  return servePage(pageFolder, path, readBuildSettings(site));
}

function servePicture({ path, headers }: ShopRequest): SiteAnswer {
  const [, name = path, size, cropped, ending = ''] = /^(.*?)(?:-([0-9a-f]{7})(-c)?)?(\.\w+)$/.exec(path) ?? [];
  const measures = size ? Number.parseInt(size, 16) - 100_000_000 : 8000800;
  const svg = drawPicture(name + ending, Math.floor(measures / 10_000), measures % 10_000, Boolean(cropped));
  const isSvgTaken = headers.accept?.includes('image/svg+xml');
  return { status: 200, type: isSvgTaken ? 'image/svg+xml' : 'image/png', body: isSvgTaken ? svg : toPng(svg) };
}
