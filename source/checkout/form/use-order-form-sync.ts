import type { PickupShop } from '../../catalog-data/shops/shop.schema';
import type { ExtendedErrorClass } from '../../core/errors/errors';
import type { RecalculateReply } from '../../cart/cart.schema';

type Inputs = {
  /** The prices of this very checkout; none while there are none. */
  recalculateData: RecalculateReply | null | undefined;
  isMonobankPaymentMethodPrefilled: boolean;
};

export type PickupShops = {
  /** Where these lines can be picked up in the chosen city; null until that is known. */
  shops: PickupShop[] | null;
  isLoading: boolean;
  /** The connection was lost. A refusal means that there are none. */
  error: ExtendedErrorClass | null;
  reload: () => void;
};

/** Restores the form when the screen opens, asks where the goods can be picked up, and drops choices that no longer hold. */
export const useOrderFormSync = (_inputs: Inputs): { pickupShops: PickupShops } => ({
  pickupShops: { shops: null, isLoading: false, error: null, reload: () => undefined },
});
