import { createContext } from 'react';
import type { FavoriteProduct } from '../../catalog-data/favorites/favorite-products.schema';
import { useRequiredContext } from '../../core/stores/store';

type ShownFavorite = {
  product: FavoriteProduct;
  isAvailable: boolean;
  /** The texts of the followed sizes. */
  sizes: string[];
  /** There are sizes that he could follow. */
  canFollow: boolean;
  tappedAt: number | null;
};

const favoriteCardContext = createContext<ShownFavorite | null>(null);
favoriteCardContext.displayName = 'favoriteCardContext';

export const FavoriteCardProvider = favoriteCardContext.Provider;

/** For the leaves of `FavoriteProductCard`: whoever calls it is drawn again for each product. */
export const useFavoriteCard = () => useRequiredContext(favoriteCardContext);
