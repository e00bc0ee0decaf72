import type { I18n } from '@lingui/core';
import type { PickupShop } from '../../catalog-data/shops/shop.schema';
import type { DeliveryCostRow, DeliveryType } from '../../core/delivery/delivery.schema';
import type { SelectOption } from '../form/order-form.schema';
import type { ChoiceOption } from './choice-option.types';

export type DeliveryInputs = {
  /** Of the latest recalculation; none while there is none. */
  rows: DeliveryCostRow[] | undefined;
  city: SelectOption | null;
  /** Of this city and these lines; null until they have come. */
  pickupShops: PickupShop[] | null;
  /** Only what can be paid in parts. */
  isMonobankPaymentMethodPrefilled: boolean;
  orderFinishPrice: number;
  freeDeliverySumm: number | string | null | undefined;
  i18n: I18n;
};

export const getDeliveryOptions = (_inputs: DeliveryInputs): ChoiceOption<DeliveryType>[] => [];
