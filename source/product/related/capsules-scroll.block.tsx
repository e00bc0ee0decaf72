import { memo } from 'react';
import type { ProductFull } from '../../catalog-data/products/product.schema';

export const ScrollCapsulesBlock = memo(function ScrollCapsulesBlock(_props: { product: ProductFull }) {
  return null;
});
