import { localeCatalogueAlias, type CatalogueLocale } from '../../core/languages/locales.constants';
import { i18n } from '../../core/languages/messages';
import { createAppStore } from '../../core/stores/app.provider';
import { prefetchBanners } from '../../index/banners/prefetched-banners.model';
import { indexRoutes } from '../../index/index.routes';
import { mountRequests } from './mount-requests';

async function start() {
  const session = await mountRequests();
  // The first screen's picture waits for their addresses, so they don't wait for the stores.
  const language = localeCatalogueAlias[i18n.locale as CatalogueLocale];
  prefetchBanners(createAppStore({ i18n, language, session }).store.getState().api);
  return session;
}

let begun: ReturnType<typeof start> | null = null;

/** Begins while nothing is drawn yet: the loading screen takes about as long as an answer. */
export function beginStart() {
  begun = start();
  // The first screen's script comes meanwhile. Its route tells of a failure.
  indexRoutes.main.screen?.().catch(() => {});
}

/** The session with which the app starts, from what was begun or from a start of its own. */
export function takeStart() {
  const own = begun ?? start();
  begun = null;
  return own;
}
