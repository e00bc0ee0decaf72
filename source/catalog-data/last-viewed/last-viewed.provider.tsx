import { createContext } from 'react';
import type { StoreApi } from 'zustand';
import type { AppContext } from '../../core/stores/app.provider';
import { createAccessor, makeStore, type Store } from '../../core/stores/store';
import { createStoreProvider } from '../../core/stores/store-provider';
import type { ProductCard } from '../products/product.schema';
import type { RouteValue } from './last-viewed.model';
import type { TopProduct } from './last-viewed.schema';

/** The last viewed products, newest first, without those that the server no longer knows. */
type LastViewed = { lastViewedProducts: Record<string, ProductCard>; lastViewedProductsList: number[] };
export type TopProducts = { topProducts: Record<string, TopProduct>; topProductsList: number[] };
type NullUntilLoaded<Loaded> = { [Key in keyof Loaded]: Loaded[Key] | null };

export type LastViewedProductsContext = NullUntilLoaded<LastViewed & TopProducts> & {
  /** Saves the product's id on the phone. The store is updated only by the next `getLastViewedProducts`. */
  setLastViewedProduct: (productId?: number | null) => Promise<number[] | undefined>;
  getLastViewedProducts: () => Promise<LastViewed>;
  getTopProducts: (section?: RouteValue, gender?: RouteValue, signal?: AbortSignal) => Promise<TopProducts>;
};
export type LastViewedProductsStore = Store<LastViewedProductsContext, AppContext>;

export const lastViewedProductsContext = createContext<StoreApi<LastViewedProductsContext> | null>(null);
lastViewedProductsContext.displayName = 'lastViewedProductsContext';
export const useLastViewedProductsContext = createAccessor(lastViewedProductsContext);

export const createLastViewedProductsStore = (app: AppContext) =>
  makeStore<LastViewedProductsContext, AppContext>(app, (store) => ({
    lastViewedProducts: null,
    lastViewedProductsList: null,
    topProducts: null,
    topProductsList: null,
    setLastViewedProduct: app.loadMethod(() => import('./setLastViewedProduct.method'), store),
    getLastViewedProducts: app.loadMethod(() => import('./getLastViewedProducts.method'), store),
    getTopProducts: app.loadMethod(() => import('./getTopProducts.method'), store),
  }));

export const LastViewedProductsProvider = createStoreProvider(lastViewedProductsContext, createLastViewedProductsStore);
