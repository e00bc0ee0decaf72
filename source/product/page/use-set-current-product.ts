import { useEffect, useRef } from 'react';
import { productContext } from '../../catalog-data/products/product.provider';
import type { ProductFull } from '../../catalog-data/products/product.schema';
import { useSizesGridContext } from '../../catalog-data/sizes/sizes-grid.provider';
import type { SizesGrid } from '../../catalog-data/sizes/sizes-grid.schema';
import { useIsScreenFocused } from '../../components/frame/use-is-screen-focused';
import { useRequiredContext } from '../../core/stores/store';

/** Puts the product of the topmost product page into the stores, where the screens with its details read it. */
export function useSetCurrentProduct(product: ProductFull | null, sizesGrid: SizesGrid | null) {
  const products = useRequiredContext(productContext);
  const setSizesGrid = useSizesGridContext((store) => store.setSizesGrid);
  const isFocused = useIsScreenFocused();
  const handedOver = useRef<ProductFull>(null);

  useEffect(() => {
    const { product: current, setProductState } = products.getState();
    // Data may still arrive while another screen covers this page. If the stores still contain this page's product,
    // they are updated, because the other screen may show the product's details. If another product's page has replaced
    // the product in the stores, they stay unchanged.
    if (!product || (!isFocused && current !== handedOver.current)) return;
    handedOver.current = product;
    setProductState(product);
    setSizesGrid(sizesGrid);
  }, [products, setSizesGrid, isFocused, product, sizesGrid]);
}
