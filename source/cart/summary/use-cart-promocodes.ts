import { useMemo } from 'react';
import { useCartContext } from '../store/cart.provider';
import { getEarliestEnd, getMaxDiscount, getPromocodeGroups } from './promocodes.model';

/** The promocodes available for the cart, and those for which the cart doesn't qualify yet. */
export function useCartPromocodes() {
  const promocodes = useCartContext((store) => store.promocodes);
  const personalPromocodes = useCartContext((store) => store.personalPromocodes);
  return useMemo(() => {
    const offered = promocodes ?? [];
    return {
      promocodesCount: offered.length,
      promocodesEndDate: getEarliestEnd(offered),
      maxPromocodesDiscount: getMaxDiscount(offered),
      ...getPromocodeGroups(offered, personalPromocodes ?? []),
    };
  }, [promocodes, personalPromocodes]);
}
