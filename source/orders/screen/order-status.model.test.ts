import { expect, it } from 'vitest';
import type { Order } from '../order.schema';
import { hasParcels, hasStatus } from './order-status.model';

it.each<[boolean, Partial<Order>]>([
  [true, { statusLevel: 0, statusText: 'Створено' }],
  [true, { statusLevel: 5, statusText: 'Виконано', offline: true }],
  [true, { statusText: null }],
  [false, { statusText: 'Створено' }],
  [false, { statusText: '' }],
  [false, { statusText: null, offline: true }],
])('knows whether to show a status: %s for %j', (isShown, fields) => {
  expect(hasStatus({ offline: false, ...fields })).toBe(isShown);
});

it.each<[boolean, Partial<Order>]>([
  [true, {}],
  [true, { declarations: { 20450001: { declarationNumber: '', declarationStatus: null, declarationStateCode: 5 } } }],
  [false, { declarations: [] }],
  [false, { declarations: {} }],
  [false, { offline: true }],
  [false, { availableForPayment: true }],
  [false, { repeatPayAvailability: true }],
])('knows whether to show parcels: %s for %j', (areShown, fields) => {
  const sent = { declarations: ['20450001'], offline: false, availableForPayment: false, repeatPayAvailability: false };
  expect(hasParcels({ ...sent, ...fields })).toBe(areShown);
});
