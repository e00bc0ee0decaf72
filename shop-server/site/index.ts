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

/**
 * Answers everything except the API: the page that runs the app in a browser, pictures, videos and the few pages of the
 * website that the app opens.
 */
export const serveSite = (shop: Shop, request: ShopRequest, pageFolder: string) =>
  findAnswer(shop, request, pageFolder).catch((error): SiteAnswer => {
    if (error instanceof URIError) return { status: 400 }; // invalid percent-encoding in the path
    throw error;
  });

/**
 * Whether the request is for a link that leads from the payment back to the app. A phone opens such links in the app by
 * itself. In a browser, this server redirects them to the app, which then opens the link.
 */
const isWayBack = ({ path, query }: ShopRequest) =>
  query.paySuccess === 'true' || /^(\/(ua|ru))?\/(pay-success|order\/information)\//.test(path);

async function findAnswer(shop: Shop, request: ShopRequest, pageFolder: string): Promise<SiteAnswer> {
  const { path, site, url } = request;
  if (isWayBack(request)) return { status: 302, headers: { location: `/?link=${encodeURIComponent(site + url)}` } };
  if (path === '/') return servePage(pageFolder, readBuildSettings(site));
  if (path.startsWith('/img/')) return servePicture(request);
  if (path.startsWith('/video/')) return serveVideo(request);
  // The marketing service only receives reports, so the answer is empty. The journal of requests (`/__journal`)
  // contains the reports.
  if (path.startsWith('/marketing/')) return { status: 204 };
  return servePayment(shop, request) ?? (await servePageFile(pageFolder, path)) ?? servePlainPage(request);
}
