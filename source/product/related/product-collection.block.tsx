import { memo } from 'react';
import type { ProductFull } from '../../catalog-data/products/product.schema';

type ProductCollectionProps = {
  product: ProductFull | null;
  /** Told how many products the collection has, whenever that changes. */
  onCountChange?: (count: number) => void;
};

export const ProductCollectionBlock = memo(function ProductCollectionBlock(_props: ProductCollectionProps) {
  return null;
});
