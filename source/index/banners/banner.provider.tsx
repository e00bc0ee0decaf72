import { createContext } from 'react';
import type { StoreApi } from 'zustand';
import { normalizeData } from '../../catalog-data/normalize-data';
import type { AppContext } from '../../core/stores/app.provider';
import { createAccessor, makeStore, type Store } from '../../core/stores/store';
import { createStoreProvider } from '../../core/stores/store-provider';
import type { Banner } from '../home.schema';
import getBanners from './getBanners.method';
import { getPrefetchedBanners } from './prefetched-banners.model';

type Banners = {
  banners: Record<string, Banner>;
  bannersList: number[];
};
export type BannerStore = Store<Banners, AppContext>;

// `getBanners` is imported directly, not at its first call like other operations, because the start itself needs it.
const bindOperations = (store: BannerStore) => ({ getBanners: getBanners.bind(store) });

export type BannerContext = Banners & ReturnType<typeof bindOperations>;

export const bannerContext = createContext<StoreApi<BannerContext> | null>(null);
bannerContext.displayName = 'bannerContext';
export const useBannerContext = createAccessor(bannerContext);

export const createBannerStore = (app: AppContext) =>
  makeStore<BannerContext, AppContext>(app, (store) => {
    const [banners, bannersList] = normalizeData(getPrefetchedBanners());
    return { banners, bannersList, ...bindOperations(store) };
  });

/** Each block of banners has its own store. */
export const BannerProvider = createStoreProvider(bannerContext, createBannerStore);
