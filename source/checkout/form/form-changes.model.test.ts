import { expect, it } from 'vitest';
import { i18n } from '../../core/languages/messages';
import type { DeliveryType } from '../../core/delivery/delivery.schema';
import { getDeliveryAddressValue, getDeliveryTypeChange } from './form-changes.model';

it.each<[DeliveryType | null, DeliveryType, isKept: boolean]>([
  ['novaPoshta', 'novaPoshtaPostmat', true],
  ['novaPoshtaTD', 'novaPoshta', true],
  ['novaPoshta', 'meestDepartment', false],
  ['ukrPoshta', 'pickup', false],
  [null, 'novaPoshta', false],
])('from %s to %s the addresses are kept: %s', (before, next, isKept) => {
  const change = getDeliveryTypeChange(before, next);
  expect(change).toMatchObject({ deliveryType: next, paymentMethod: null });
  expect('deliveryDepartment' in change || 'addressRef' in change).toBe(!isKept);
});

it.each([
  ['вул. Садова', '4-Б', '12', 'вул. Садова, буд. 4-Б, кв. 12'],
  ['вул. Садова', '4', ' ', 'вул. Садова, буд. 4'],
  ['вул. Садова', '', '12', 'вул. Садова'],
  [' ', '4', '12', ''],
])('writes street "%s", house "%s" and flat "%s" in one line', (label, house, flat, address) => {
  expect(getDeliveryAddressValue({ deliveryStreet: { label, value: 'ref' }, house, flat }, i18n)).toBe(address);
});
