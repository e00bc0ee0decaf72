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
    // Data may still arrive while another screen covers this page. If that screen shows details of this page's product,
    // the stores still have this product and are updated. If it is the page of another product, the stores have that
    // product and stay unchanged.
    if (!product || (!isFocused && current !== handedOver.current)) return;
    handedOver.current = product;
    setProductState(product);
    setSizesGrid(sizesGrid);
  }, [products, setSizesGrid, isFocused, product, sizesGrid]);
}
