import { memo } from 'react';
import type { Brand } from '../../catalog-data/brands/brand.schema';
import type { FavoriteProduct } from '../../catalog-data/favorites/favorites.schema';

type FavoriteProductCardProps = {
  product: FavoriteProduct;
  brand?: Brand;
  /** The list's name for the analytics, handed on to the product's page. */
  list: string;
};

/** A favourite in the grid, which reuses its cards for other products. */
export const FavoriteProductCard = memo(function FavoriteProductCard(_props: FavoriteProductCardProps) {
  return null;
});
