import { useCallback } from 'react';
import { useBrandsContext } from '../brands/brands.provider';
import { useSectionsContext } from '../sections/sections.provider';
import { Product } from './product.model';
import { useProductContext } from './product.provider';
import type { ProductCard } from './product.schema';

/**
 * Returns a function that builds a product's name with its type and brand. The hook returns a new function only when
 * names may have changed.
 */
export function useFullProductName() {
  const brands = useBrandsContext((store) => store.brands);
  const sections = useSectionsContext((store) => store.sections);
  const productsTypes = useProductContext((store) => store.productsTypes);

  return useCallback(
    (product: ProductCard) =>
      Product.getFullProductName(Product.getProductName({ product, productsTypes, sections, brands })).trim(),
    [brands, sections, productsTypes],
  );
}
