import { createContext } from 'react';
import type { FavoriteProduct } from '../../catalog-data/favorites/favorite-products.schema';
import { useRequiredContext } from '../../core/stores/store';

type ShownFavorite = {
  product: FavoriteProduct;
  isAvailable: boolean;
  /** Labels of the followed sizes: those about which the customer wants notifications. */
  sizes: string[];
  /** Whether the product has sizes that the customer could follow. */
  canFollow: boolean;
  tappedAt: number | null;
};

const favoriteCardContext = createContext<ShownFavorite | null>(null);
favoriteCardContext.displayName = 'favoriteCardContext';

export const FavoriteCardProvider = favoriteCardContext.Provider;

/**
 * For the innermost components of `FavoriteProductCard`. Each component that calls this hook is redrawn for every new
 * product.
 */
export const useFavoriteCard = () => useRequiredContext(favoriteCardContext);
