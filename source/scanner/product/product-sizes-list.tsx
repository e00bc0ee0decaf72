import { useLocalesContext } from '../../core/languages/locales.provider';
import type { RestInShop } from '../../product/shops/use-rest-in-shop';
import { SizeCell } from './size-cell';
import { SizesItem } from './sizes-item';
import { SizesSection } from './sizes-section';

/** The sizes that the shop has in stock. */
export function ProductSizesList({ rests, shopId }: { rests: RestInShop; shopId: number }) {
  const { i18n } = useLocalesContext();
  const { restShops, getSortedSizesArray, isShoes, sizesGrid, isLoading, isError, reload } = rests;
  const shop = restShops.find(({ id }) => id === shopId);
  const sizes = shop ? getSortedSizesArray(shop) : [];
  return (
    <SizesSection
      title={i18n._('xHPJ8F') /* Доступні розміри в магазині */}
      isLoading={isLoading}
      isError={isError}
      onRetry={reload}
      isEmpty={sizes.length === 0}
      emptyText={i18n._('wK+Uaq') /* Товар відсутній в обраному магазині */}
    >
      {sizes.map((size) => (
        <SizeCell key={size}>
          <SizesItem option={size} isShoes={isShoes} sizesGrid={sizesGrid} />
        </SizeCell>
      ))}
    </SizesSection>
  );
}
