import { useShallow } from 'zustand/react/shallow';
import { useFavoritesContext } from './favorites.provider';

/** The favourites of whoever is here, guest or customer. Redraws with each change of them. */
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
