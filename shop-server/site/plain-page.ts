import type { ShopRequest } from '../shop-request';
import { text } from '../texts';
import { composePage, escapeHtml } from './html';

const openInApp = text('Відкрити в застосунку', 'Открыть в приложении');

/** Stands for every page of the site that is only opened. A phone would hand some of them to the app instead. */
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
