import { useEffect, useRef } from 'react';
import { productContext } from '../../catalog-data/products/product.provider';
import type { ProductFull } from '../../catalog-data/products/product.schema';
import { useSizesGridContext } from '../../catalog-data/sizes/sizes-grid.provider';
import type { SizesGrid } from '../../catalog-data/sizes/sizes-grid.schema';
import { useIsScreenFocused } from '../../components/frame/use-is-screen-focused';
import { useRequiredContext } from '../../core/stores/store';

/** Makes the product of the page in front the stores' own: there the screens with its details find it. */
export function useSetCurrentProduct(product: ProductFull | null, sizesGrid: SizesGrid | null) {
  const products = useRequiredContext(productContext);
  const setSizesGrid = useSizesGridContext((store) => store.setSizesGrid);
  const isFocused = useIsScreenFocused();
  const handedOver = useRef<ProductFull>(null);

  useEffect(() => {
    const { product: current, setProductState } = products.getState();
    // Covered by a screen with details, the page still tells it what arrives; covered by another product, it does not.
    if (!product || (!isFocused && current !== handedOver.current)) return;
    handedOver.current = product;
    setProductState(product);
    setSizesGrid(sizesGrid);
  }, [products, setSizesGrid, isFocused, product, sizesGrid]);
}
