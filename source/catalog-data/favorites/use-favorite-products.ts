import { useShallow } from 'zustand/react/shallow';
import { useFavoritesContext } from './favorites.provider';

/** The favourites of the current guest or customer. Redraws whenever they change. */
export const useFavoriteProducts = () =>
  useFavoritesContext(
    useShallow((favorites) => ({
      favoriteProducts: favorites.favoriteProducts,
      favoriteProductsList: favorites.favoriteProductsList,
      favoritesAmount: favorites.favoritesAmount,
      getFavorites: favorites.getFavorites,
      addFavorites: favorites.addFavorites,
      removeFavorites: favorites.removeFavorites,
      mergeFavorites: favorites.mergeFavorites,
      clearFavorites: favorites.clearFavorites,
      forceUpdateFavoriteProducts: favorites.forceUpdateFavoriteProducts,
    })),
  );
