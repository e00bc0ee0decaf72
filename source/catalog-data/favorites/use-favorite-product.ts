import type { ProductCard } from '../products/product.schema';
import { getOneExistSize, WHOLE_PRODUCT } from './favorites.model';
import { useFavoritesContext } from './favorites.provider';

const noSizes: string[] = [];

/** The liked sizes of one product. Redraws only when they change. */
export function useFavoriteProduct(
  product: Partial<Pick<ProductCard, 'id' | 'sizes'>> | null | undefined,
  currentSize = WHOLE_PRODUCT,
) {
  const sizes = useFavoritesContext(({ favoriteProducts }) => favoriteProducts[product?.id ?? '']?.favoriteSizes);
  return {
    selectFavoriteProductSizesById: sizes ?? noSizes,
    /** Whether the product is liked in `currentSize`. */
    isFavoriteProduct: sizes?.includes(currentSize) ?? false,
    oneExistSize: getOneExistSize(product?.sizes),
  };
}
