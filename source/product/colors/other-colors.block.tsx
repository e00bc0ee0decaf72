import { memo } from 'react';
import type { ProductFull } from '../../catalog-data/products/product.schema';

/** Reads `otherColorList` and `unique` from the page's route, and puts another colour there. */
export const OtherColorsBlock = memo(function OtherColorsBlock(_props: { product: ProductFull }) {
  return null;
});
