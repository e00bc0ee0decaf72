import type { PickupShop } from '../../catalog-data/shops/shop.schema';
import { PAYMENT_MONOBANK } from '../../core/delivery/payment.constants';
import type { OrderForm } from '../form/order-form.schema';
import { findRows, type CostRows } from './delivery-cost.model';
import { isOffered, isServed } from './delivery-options.model';

/** The data that decides which delivery types, pickup shops and payments are available at present. */
export type CheckoutOffer = {
  /** The delivery costs. If they haven't loaded, or the list is empty, every choice is kept. */
  rows: CostRows;
  /** The shops in the chosen city that have the goods to be ordered; null until they have loaded. */
  pickupShops: PickupShop[] | null;
  isMonobankPaymentMethodPrefilled: boolean;
};

/** Form changes that clear all choices that are no longer available; empty if there are none. */
export function getChoicesToClear(form: OrderForm, offer: CheckoutOffer): Partial<OrderForm> {
  const { rows, pickupShops, isMonobankPaymentMethodPrefilled } = offer;
  if (!rows?.length) return {};

  const { deliveryCity, deliveryType, deliveryShop, paymentMethod } = form;
  const holdsDelivery =
    deliveryType !== null &&
    deliveryCity !== null &&
    isOffered(rows, deliveryType, isMonobankPaymentMethodPrefilled) &&
    isServed(deliveryType, deliveryCity, pickupShops) !== false;
  const holdsPayment =
    holdsDelivery &&
    findRows(rows, deliveryType, paymentMethod).length > 0 &&
    (!isMonobankPaymentMethodPrefilled || paymentMethod === PAYMENT_MONOBANK);
  const holdsShop = !pickupShops || pickupShops.some(({ id }) => String(id) === deliveryShop?.value);

  return {
    ...(deliveryType && !holdsDelivery && NO_DELIVERY),
    ...(deliveryShop && !holdsShop && { deliveryShop: null }),
    ...(paymentMethod && !holdsPayment && { paymentMethod: null }),
  };
}

const NO_DELIVERY = {
  deliveryType: null,
  deliveryDepartment: null,
  deliveryPostmat: null,
  deliveryStreet: null,
  deliveryShop: null,
  house: '',
  flat: '',
} satisfies Partial<OrderForm>;
