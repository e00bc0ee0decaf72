import { useMemo } from 'react';
import type { RecalculateReply } from '../cart.schema';
import { getPromocodeErrors } from '../prices/cart-order.model';
import { useCartContext } from '../store/cart.provider';
import { getEarliestEnd, getMaxDiscount, getPromocodeGroups, getPromocodeStatus } from './promocodes.model';

/** What became of the chosen promocode, and which others the cart can take. */
export function useCartPromocodes({ recalculateData }: { recalculateData?: RecalculateReply | null }) {
  const promocodes = useCartContext((store) => store.promocodes);
  const personalPromocodes = useCartContext((store) => store.personalPromocodes);
  const offers = useMemo(() => {
    const offered = promocodes ?? [];
    return {
      promocodesCount: offered.length,
      promocodesEndDate: getEarliestEnd(offered),
      maxPromocodesDiscount: getMaxDiscount(offered),
      ...getPromocodeGroups(offered, personalPromocodes ?? []),
    };
  }, [promocodes, personalPromocodes]);

  const promocodeErrors = getPromocodeErrors(recalculateData);
  const promocodeStatus = getPromocodeStatus(promocodeErrors, true);
  return { ...offers, promocodeErrors, promocodeStatus };
}
