import type { I18n } from '@lingui/core';
import type { OrderForm } from '../form/order-form.schema';

type Address = Pick<OrderForm, 'deliveryStreet' | 'house' | 'flat'>;

/** A courier's address in one line; empty without a street. */
export function getDeliveryAddressValue({ deliveryStreet, house, flat }: Address, i18n: I18n) {
  const street = deliveryStreet?.label ?? '';
  if (!street.trim()) return '';
  if (!house.trim()) return street;
  const building = street + i18n._('uqkIPy', { 0: house }); // , буд. …
  return flat.trim() ? building + i18n._('naBQk3', { 0: flat }) : building; // , кв. …
}
