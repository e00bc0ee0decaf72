import { expect, it } from 'vitest';
import type { DeliveryType } from '../../core/delivery/delivery.schema';
import { getDeliveryTypeChange } from './form-changes.model';

it.each<[DeliveryType | null, DeliveryType, isKept: boolean]>([
  ['novaPoshta', 'novaPoshtaPostmat', true],
  ['novaPoshtaTD', 'novaPoshta', true],
  ['novaPoshta', 'meestDepartment', false],
  ['ukrPoshta', 'pickup', false],
  [null, 'novaPoshta', false],
])('changing the delivery from %s to %s keeps the addresses: %s', (before, next, isKept) => {
  const change = getDeliveryTypeChange(before, next);
  expect(change).toMatchObject({ deliveryType: next, paymentMethod: null });
  expect('deliveryDepartment' in change || 'addressRef' in change).toBe(!isKept);
});
