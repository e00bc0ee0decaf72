import { memo } from 'react';

type ProductBenefitsProps = { rating?: number; unique?: string; price?: number; reviewsNumber?: number };

export const ProductBenefits = memo(function ProductBenefits(_props: ProductBenefitsProps) {
  return null;
});
