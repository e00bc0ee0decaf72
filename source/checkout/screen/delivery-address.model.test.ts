import { expect, it } from 'vitest';
import { i18n } from '../../core/languages/messages';
import { getDeliveryAddressValue } from './delivery-address.model';

it.each([
  ['вул. Садова', '4-Б', '12', 'вул. Садова, буд. 4-Б, кв. 12'],
  ['вул. Садова', '4', ' ', 'вул. Садова, буд. 4'],
  ['вул. Садова', '', '12', 'вул. Садова'],
  [' ', '4', '12', ''],
])('writes street "%s", house "%s" and flat "%s" in one line', (label, house, flat, address) => {
  expect(getDeliveryAddressValue({ deliveryStreet: { label, value: 'ref' }, house, flat }, i18n)).toBe(address);
});
