import { createContext } from 'react';
import type { StoreApi } from 'zustand';
import type { AppContext } from '../../core/stores/app.provider';
import { createAccessor, makeStore, type Store } from '../../core/stores/store';
import { createStoreProvider } from '../../core/stores/store-provider';
import type { Collection } from './collection.schema';

type Collections = { collections: Record<string, Collection>; collectionsList: number[] };

export type CollectionsContext = Collections & { getCollections: () => Promise<Collections> };
export type CollectionsStore = Store<CollectionsContext, AppContext>;

export const collectionsContext = createContext<StoreApi<CollectionsContext> | null>(null);
collectionsContext.displayName = 'collectionsContext';
export const useCollectionsContext = createAccessor(collectionsContext);

export const createCollectionsStore = (app: AppContext) =>
  makeStore<CollectionsContext, AppContext>(app, (store) => ({
    collections: {},
    collectionsList: [],
    getCollections: app.loadMethod(() => import('./getCollections.method'), store),
  }));

export const CollectionsProvider = createStoreProvider(collectionsContext, createCollectionsStore);
