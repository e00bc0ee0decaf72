import { createContext } from 'react';
import type { StoreApi } from 'zustand';
import type { AppContext } from '../../core/stores/app.provider';
import { createAccessor, makeStore, type Store } from '../../core/stores/store';
import { createStoreProvider } from '../../core/stores/store-provider';
import { createProductMemory } from '../products/product-memory';
import type { ProductsByFilter } from './filter-pages.model';

export type FilterContext = {
  /** The answer to the latest query, whichever screen sent it. */
  productsByFilter: ProductsByFilter | undefined;
  /** The query and page size of `productsByFilter`, so that pages of different queries are not mixed. */
  selectionKey: string | null;
  /** For products that have not changed, this returns the same objects as earlier calls. */
  getFilterLimits: (
    queryText: string,
    page: number,
    startPage: number,
    productPerPage?: number,
    signal?: AbortSignal,
  ) => Promise<{ productsByFilter: ProductsByFilter }>;
};
type FilterNeeds = AppContext & { recall: ReturnType<typeof createProductMemory> };
export type FilterStore = Store<FilterContext, FilterNeeds>;

export const filterContext = createContext<StoreApi<FilterContext> | null>(null);
filterContext.displayName = 'filterContext';
export const useFilterContext = createAccessor(filterContext);

export const createFilterStore = (app: AppContext) =>
  makeStore<FilterContext, FilterNeeds>({ ...app, recall: createProductMemory() }, (store) => ({
    productsByFilter: undefined,
    selectionKey: null,
    getFilterLimits: app.loadMethod(() => import('./getFilterLimits.method'), store),
  }));

export const FilterProvider = createStoreProvider(filterContext, createFilterStore);
