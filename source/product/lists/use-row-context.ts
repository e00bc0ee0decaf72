import { useMemo } from 'react';
import { useSettingsContext } from '../../core/settings/settings.provider';
import { useSession } from '../../core/stores/app.provider';
import { DISPLAY_OPTIONS } from '../../product-cards/display-options.constants';
import { useCardFacts } from '../../product-cards/use-card-facts';
import type { RowContext } from './list-row';
import { getListRows } from './list-rows.model';
import type { LongListProps } from './list.types';

/** Collects the data that all rows share. Returns the same object until some of the data changes. */
export function useRowContext(
  {
    productList,
    products,
    displayOption,
    list,
    lastViewedProducts,
    lastViewedProductsList,
    subscribeData,
  }: LongListProps,
  { isTwoColumns, top, signals }: Pick<RowContext, 'isTwoColumns' | 'top' | 'signals'>,
): RowContext {
  const isSignedIn = !!useSession()?.id;
  const infoLineData = useSettingsContext(({ settings }) => settings.infoLineData);
  const getCardFacts = useCardFacts();

  const lastViewed = useMemo(
    () => ({
      data: lastViewedProducts,
      filterList: lastViewedProductsList?.filter((id) => lastViewedProducts?.[id]) ?? [],
    }),
    [lastViewedProducts, lastViewedProductsList],
  );
  const hasPiles = displayOption !== DISPLAY_OPTIONS.search;
  const hasLastViewed = hasPiles && isSignedIn && lastViewed.filterList.length > 0;
  const hasTopSales = hasPiles && !!top?.topProductsList.length;
  const { sectionId, gender, isMore } = subscribeData ?? {};

  const rows = useMemo(
    () =>
      getListRows({
        productList,
        isTwoColumns,
        hasLastViewed,
        hasTopSales,
        infoLineData,
        subscribeData: { sectionId, gender, isMore },
      }),
    [productList, isTwoColumns, hasLastViewed, hasTopSales, infoLineData, sectionId, gender, isMore],
  );
  return useMemo(
    () => ({ rows, products, displayOption, list, isTwoColumns, getCardFacts, lastViewed, top, signals }),
    [rows, products, displayOption, list, isTwoColumns, getCardFacts, lastViewed, top, signals],
  );
}
