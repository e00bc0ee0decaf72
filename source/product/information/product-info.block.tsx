import { memo } from 'react';
import type { ProductFull } from '../../catalog-data/products/product.schema';

export const ProductInfoBlock = memo(function ProductInfoBlock(_props: { product: ProductFull | null }) {
  return null;
});
