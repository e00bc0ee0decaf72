import { useCitiesContext } from '../../catalog-data/cities/cities.provider';
import type { Maybe } from '../../catalog-data/maybe';
import { getProductTopLevelType } from '../../catalog-data/products/product.model';
import { useProductContext } from '../../catalog-data/products/product.provider';
import type { ProductCard, ShopStock } from '../../catalog-data/products/product.schema';
import { useSectionsContext } from '../../catalog-data/sections/sections.provider';
import { useSizesGridContext } from '../../catalog-data/sizes/sizes-grid.provider';
import { DEFAULT_CITY } from '../../core/cities.constants';
import { unknownToError } from '../../core/errors/errors';
import { useLoadFor } from '../../core/stores/use-load';
import { useToaster } from '../../core/toaster/toaster.provider';
import { findShopsWithSize, getShopSizes, hasStock } from './shop-stock.model';

type StockedProduct = Pick<ProductCard, 'id' | 'sizesGridId' | 'sectionId'>;

/** What the shops of a city hold of a product. The city is named by its `linkUnique`; without one it is Kyiv. */
export function useRestInShop(cityKey: Maybe<string>, product: Maybe<StockedProduct>) {
  const currentCity = cityKey || DEFAULT_CITY;
  const cityId = useCitiesContext(({ cities }) => cities[currentCity]?.id);
  const isShoes = useSectionsContext(
    ({ sections }) => getProductTopLevelType({ productSectionId: product?.sectionId, sections }).isShoes,
  );
  const getWarehouseStock = useProductContext((store) => store.getWarehouseStock);
  const getSizesGridWithState = useSizesGridContext((store) => store.getSizesGridWithState);
  const bug = useToaster((toaster) => toaster.bug);
  const { id: productId, sizesGridId } = product ?? {};

  const stock = useLoadFor(
    async () => {
      if (!cityId || !productId) return null;
      return getWarehouseStock(productId, { linkUnique: currentCity });
    },
    [cityId, currentCity, productId, getWarehouseStock],
    productId,
    (error) => bug(unknownToError(error).setScope('useRestInShop -> getStockinCityHandler')),
  );
  const grid = useLoadFor(
    async () => {
      if (!sizesGridId) return null;
      // The store keeps the grid of the page in front.
      return getSizesGridWithState(sizesGridId, false);
    },
    [sizesGridId, getSizesGridWithState],
    sizesGridId,
    (error) => bug(unknownToError(error).setScope('useRestInShop -> getSizesHandler')),
  );

  // The answer for another city stays until the new one has come.
  const selectedCity = cityId && stock.value?.[cityId] ? String(cityId) : '';
  const restShops = stock.value?.[selectedCity] ?? [];
  const sizesGrid = grid.value?.sizesGrid ?? null;

  return {
    currentCity,
    /** Its id, if the answer has it. */
    selectedCity,
    restShops,
    isShoes,
    isLoading: stock.isLoading || grid.isLoading,
    isError: Boolean(stock.error ?? grid.error),
    isAvailabilityInCity: restShops.some(hasStock),
    getIsAvailabilityInShop: hasStock,
    getSortedSizesArray: (shop: ShopStock) => getShopSizes(shop, sizesGrid),
    getSortedSizesArrayBySelectedSize: (size: string) => findShopsWithSize(restShops, sizesGrid, size),
    reload: () => Promise.all([stock.reload(), grid.reload()]),
  };
}
