import { readBuildSettings } from '../build-settings';
import { servePage, servePageFile } from '../page';
import type { Shop } from '../shop';
import type { ShopRequest } from '../shop-request';
import { servePayment } from './payment';
import { servePicture } from './picture';
import { servePlainPage } from './plain-page';
import { serveVideo } from './video';

export type SiteAnswer = {
  status: number;
  type?: string;
  body?: string | Uint8Array;
  headers?: Record<string, string>;
};

/** Everything beside the API: the app's page, pictures, videos and the few pages of the site that the app opens. */
export const serveSite = (shop: Shop, request: ShopRequest, pageFolder: string) =>
  findAnswer(shop, request, pageFolder).catch((error): SiteAnswer => {
    if (error instanceof URIError) return { status: 400 }; // a path with broken percent signs
    throw error;
  });

async function findAnswer(shop: Shop, request: ShopRequest, pageFolder: string): Promise<SiteAnswer> {
  const { path, site } = request;
  if (path === '/') return servePage(pageFolder, readBuildSettings(site));
  if (path.startsWith('/img/')) return servePicture(request);
  if (path.startsWith('/video/')) return serveVideo(request);
  // The marketing service: what the app reports to it stands in the journal.
  if (path.startsWith('/marketing/')) return { status: 204 };
  return servePayment(shop, request) ?? (await servePageFile(pageFolder, path)) ?? servePlainPage(request);
}
