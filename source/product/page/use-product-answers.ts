import { useMemo } from 'react';
import { DEFAULT_PRODUCT_DATA } from '../../catalog-data/products/product.constants';
import { useProductContext } from '../../catalog-data/products/product.provider';
import type { ProductFull } from '../../catalog-data/products/product.schema';
import { useLastingHandler } from '../../components/use-lasting-handler';
import { askShop } from '../../core/requests/ask-shop';
import { useLoadFor } from '../../core/stores/use-load';
import type { ProductParams } from '../product.routes';
import { useSizesGrid } from '../sizes/use-sizes-grid';

/**
 * What the server knows of the page's product. Another colour may take its place at any time, and for a moment the
 * answers are still those of the last one: each counts only for what it was asked for.
 */
export function useProductAnswers(params: ProductParams) {
  const { unique, product: given } = params;
  const getProduct = useProductContext((store) => store.getProduct);
  const getPromotionsByProductUnique = useProductContext((store) => store.getPromotionsByProductUnique);

  const main = useLoadFor(
    () =>
      askShop('getProductConstructor [product.screen]', { unique: params.unique }, (signal) =>
        getProduct(params.unique, false, signal),
      ),
    // A link to the product that is open, such as the news that its size is back, asks anew.
    [getProduct, params],
    unique,
  );
  const offers = useLoadFor(
    () =>
      askShop('getPromotions [product.screen]', { unique: params.unique }, (signal) =>
        getPromotionsByProductUnique(params.unique, false, signal),
      ),
    [getPromotionsByProductUnique, params],
    unique,
  );

  const opened = useMemo<ProductFull | null>(
    () => (given?.unique === unique ? { ...DEFAULT_PRODUCT_DATA, ...given } : null),
    [given, unique],
  );
  const loaded = main.value?.product;
  const product = loaded ?? opened;
  const grid = useSizesGrid(product?.sizesGridId ?? null, 'getSizesGrid [product.screen]');

  const refresh = useLastingHandler(async () => {
    await Promise.all([main.reload(), offers.reload(), grid.refresh()]);
  });

  return {
    product,
    /** As the opener knew it. */
    opened,
    isLoading: main.isLoading || (!loaded && !main.error),
    error: main.error,
    reload: main.reload,
    offers: offers.value?.productPromotionsDiscount ?? null,
    areOffersLoading: offers.isLoading,
    grid,
    refresh,
  };
}

export type ProductAnswers = ReturnType<typeof useProductAnswers>;
