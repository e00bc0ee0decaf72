import { createContext } from 'react';
import type { StoreApi } from 'zustand';
import type { AppContext } from '../../core/stores/app.provider';
import { createAccessor, makeStore, type Store } from '../../core/stores/store';
import { createStoreProvider } from '../../core/stores/store-provider';
import type { Outlet } from '../home.schema';

type OutletState = { outlet: Outlet | null };
type OutletContext = OutletState & { getOutlet: () => Promise<OutletState> };
export type OutletStore = Store<OutletContext, AppContext>;

export const outletContext = createContext<StoreApi<OutletContext> | null>(null);
outletContext.displayName = 'outletContext';
export const useOutletContext = createAccessor(outletContext);

export const createOutletStore = (app: AppContext) =>
  makeStore<OutletContext, AppContext>(app, (store) => ({
    outlet: null,
    getOutlet: app.loadMethod(() => import('./getOutlet.method'), store),
  }));

/** The store lives as long as the screen, so the outlet is loaded again on each visit. */
export const OutletProvider = createStoreProvider(outletContext, createOutletStore);
