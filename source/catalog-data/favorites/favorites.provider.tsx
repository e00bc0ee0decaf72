import { createContext } from 'react';
import type { StoreApi } from 'zustand';
import type { AppContext } from '../../core/stores/app.provider';
import { createAccessor, makeStore, type Store } from '../../core/stores/store';
import { createStoreProvider } from '../../core/stores/store-provider';
import { createFavoritesOperations } from './favorites-operations';
import type { Favorites } from './favorites.model';

type FavoritesState = Omit<Favorites, 'favoriteProductsList'> & {
  /** Newest first; null until a load or a change has succeeded for this guest or customer. */
  favoriteProductsList: number[] | null;
  /** By product id, whether the heart is shown as filled. Contains only hearts whose change is still running. */
  tappedHearts: Record<string, boolean | undefined>;
};
export type FavoritesStore = Store<FavoritesState, AppContext>;
export type FavoritesContext = FavoritesState & ReturnType<typeof createFavoritesOperations>;

export const favoritesContext = createContext<StoreApi<FavoritesContext> | null>(null);
favoritesContext.displayName = 'favoritesContext';
export const useFavoritesContext = createAccessor(favoritesContext, 'Missing favoritesContext');

export const createFavoritesStore = (app: AppContext) =>
  makeStore<FavoritesContext, AppContext>(app, (store) => ({
    favoriteProducts: {},
    favoriteProductsList: null,
    favoritesAmount: 0,
    tappedHearts: {},
    ...createFavoritesOperations(store),
  }));

export const FavoritesProvider = createStoreProvider(favoritesContext, createFavoritesStore);
