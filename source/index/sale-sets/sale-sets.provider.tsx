import { createContext } from 'react';
import type { StoreApi } from 'zustand';
import type { AppContext } from '../../core/stores/app.provider';
import { createAccessor, makeStore, type Store } from '../../core/stores/store';
import { createStoreProvider } from '../../core/stores/store-provider';
import type { SaleSet } from '../home.schema';
import type { SHOW_ON } from './sale-sets.model';

export type SaleSetsPage = keyof typeof SHOW_ON;
/** The tiles by id, and their sequence. Only the page that was loaded last is stored. */
type SaleSetsState = { saleSets: Partial<Record<SaleSetsPage, [data: Record<string, SaleSet>, list: number[]]>> };
export type SaleSetsStore = Store<SaleSetsState, AppContext>;

const bindOperations = (store: SaleSetsStore) => ({
  getSaleSets: store.context.loadMethod(() => import('./getSaleSets.method'), store),
});
type SaleSetsContext = SaleSetsState & ReturnType<typeof bindOperations>;

export const saleSetsContext = createContext<StoreApi<SaleSetsContext> | null>(null);
saleSetsContext.displayName = 'saleSetsContext';
export const useSaleSetsContext = createAccessor(saleSetsContext);

export const createSaleSetsStore = (app: AppContext) =>
  makeStore<SaleSetsContext, AppContext>(app, (store) => ({ saleSets: {}, ...bindOperations(store) }));

/** Each block and each promotion has its own store. */
export const SaleSetsProvider = createStoreProvider(saleSetsContext, createSaleSetsStore);
