import { useMemo } from 'react';
import type { PricedLine } from '../../cart/cart.schema';
import { convertRecalculateProductsToCartFormat } from '../../cart/prices/recalculate.model';
import { logger } from '../../core/errors/logger';
import { useLoad } from '../../core/stores/use-load';
import type { CartItem } from '../../core/user/user.schema';
import type { GetPickupShops } from './pickup-shops';
import type { PickupShops } from './use-order-form-sync';

/** The priced lines as calls take them, the same list for as long as they say the same; null while there are no prices. */
export function usePricedLines(recalculateProducts: PricedLine[] | undefined) {
  const text = recalculateProducts && JSON.stringify(convertRecalculateProductsToCartFormat({ recalculateProducts }));
  return useMemo(() => (text ? (JSON.parse(text) as CartItem[]) : null), [text]);
}

type Question = {
  getPickupShops: GetPickupShops;
  /** Null for a city without a shop, undefined while no city is known. */
  shopsCity: string | null | undefined;
  lines: CartItem[] | null;
};

export function usePickupShops({ getPickupShops, shopsCity, lines }: Question): PickupShops {
  const { value, error, isLoading, reload } = useLoad(
    async () =>
      lines && shopsCity !== undefined ? { shopsCity, lines, shops: await getPickupShops(shopsCity, lines) } : null,
    [getPickupShops, shopsCity, lines],
    logger.warn,
  );
  const isAsked = lines !== null && shopsCity !== undefined;
  // Until the new answer comes, the old one is that of another city or other lines.
  const shops = value?.shopsCity === shopsCity && value?.lines === lines ? value.shops : null;
  return { shops, isLoading: isAsked && !shops && (isLoading || !error), error: isAsked ? error : null, reload };
}
