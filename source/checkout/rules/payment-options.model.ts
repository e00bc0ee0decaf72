import type { I18n } from '@lingui/core';
import type { DeliveryCostRow, DeliveryType } from '../../core/delivery/delivery.schema';
import type { CreateOrderPaymentType } from '../../core/delivery/order-choices.schema';
import type { ChoiceOption } from './choice-option.types';

export type PaymentInputs = {
  rows: DeliveryCostRow[] | undefined;
  deliveryType: DeliveryType | null;
  isMonobankPaymentMethodPrefilled: boolean;
  orderFinishPrice: number;
  freeDeliverySumm: number | string | null | undefined;
  i18n: I18n;
};

export const getPaymentOptions = (_inputs: PaymentInputs): ChoiceOption<CreateOrderPaymentType>[] => [];
