import { memo } from 'react';
import type { SizeOption } from './size-option.types';

type ProductSizesBlockProps = {
  sizesOptions: SizeOption[];
  /** Given the value of the size that was tapped, also of the one that is chosen. */
  onSizeSelect: (size: string) => void;
  selectedSize?: string | null;
  /** Given, even empty, it lets several sizes be chosen. */
  selectedSizes?: string[];
  isLoading: boolean;
  sizesGridId: number | null;
  sectionId: number;
  productFullName: string;
  sex: string;
};

export const ProductSizesBlock = memo(function ProductSizesBlock(_props: ProductSizesBlockProps) {
  return null;
});
