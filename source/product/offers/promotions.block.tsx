import { memo } from 'react';
import type { ProductFull, ProductOffers } from '../../catalog-data/products/product.schema';

type PromotionsBlockProps = {
  /** The page still loads the product or its offers. */
  isProgress: boolean;
  product: ProductFull | null;
  isProductAvailable: boolean;
  /** In per cent. */
  sale: number | null;
  /** By the product's id. */
  productPromotionsDiscount: Record<string, ProductOffers> | null;
};

export const PromotionsBlock = memo(function PromotionsBlock(_props: PromotionsBlockProps) {
  return null;
});
