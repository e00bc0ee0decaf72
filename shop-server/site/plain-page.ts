import type { ShopRequest } from '../shop-request';
import { text } from '../texts';
import { composePage, escapeHtml } from './html';

const openInApp = text('Відкрити в застосунку', 'Открыть в приложении');

/**
 * A placeholder for all pages of the website that the app only links to. A phone would open some of these links in the
 * app instead.
 */
export function servePlainPage({ site, url }: Pick<ShopRequest, 'site' | 'url'>) {
  const language = url.startsWith('/ru/') ? 'ru' : 'ua';
  const address = site + url;
  const link = `/?link=${encodeURIComponent(address)}`;
  return composePage(
    language,
    'Zelvora',
    `<p>${escapeHtml(address)}</p><a class="button" href="${escapeHtml(link)}">${openInApp[language]}</a>`,
  );
}
