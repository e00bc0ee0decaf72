import { useCallback } from 'react';
import { useBrandsContext } from '../brands/brands.provider';
import { useSectionsContext } from '../sections/sections.provider';
import { Product } from './product.model';
import { useProductContext } from './product.provider';
import type { ProductCard } from './product.schema';

/** Gives a function that names a product with its type and brand. It is a new one whenever a name may differ. */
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
