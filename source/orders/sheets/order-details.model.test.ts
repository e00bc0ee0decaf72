import { expect, it } from 'vitest';
import { i18n } from '../../core/languages/messages';
import type { FullOrder } from '../order.schema';
import { getOrderDetails } from './order-details.model';

const order = {
  surname: 'Коваль',
  name: 'Олена',
  middleName: null,
  phone: '+380501234567',
  email: '',
  city: 'Ірпінь',
  post: null,
  address: null,
  deliveryType: 1,
  offline: false,
  paidType: 'liqpay',
  description: null,
} as FullOrder;
const shop = { address: 'вул. Хрещатик, 1', city: 'Київ' };

const getDelivery = (fields: Partial<FullOrder>, at = {}) =>
  getOrderDetails(i18n, { ...order, ...fields }, at)[1]?.lines[0];

it.each<[string, Partial<FullOrder>, object, string]>([
  ['to a branch', { post: 'Відділення №1' }, {}, 'м. Ірпінь, Нова пошта, Відділення №1'],
  ['by courier', { deliveryType: 7, post: '', address: 'вул. Садова, 12' }, {}, 'м. Ірпінь, Укрпошта, вул. Садова, 12'],
  ['to a shop', { deliveryType: 2 }, shop, 'м. Київ, магазин, вул. Хрещатик, 1'],
  ['to an unknown shop', { deliveryType: 8 }, {}, 'м. Ірпінь, магазин'],
  ['by an unknown carrier', { deliveryType: 9, city: null, address: 'вул. Садова, 12' }, {}, 'вул. Садова, 12'],
])('describes a delivery %s', (_name, fields, at, text) => {
  expect(getDelivery(fields, at)).toBe(text);
});

it('the order details leave out missing data, but still show the titles of empty sections', () => {
  expect(getOrderDetails(i18n, { ...order, paidType: 'instant' }, {})).toEqual([
    { title: 'Отримувач', lines: ['+38 (050) 123 45 67', 'м. Ірпінь', 'Коваль Олена'] },
    { title: 'Доставка', lines: ['м. Ірпінь, Нова пошта'] },
    { title: 'Оплата', lines: [] },
    { title: 'Комментар', lines: [] },
  ]);
});

it('shows only the buyer and the shop of a purchase in a shop', () => {
  expect(getOrderDetails(i18n, { ...order, offline: true, description: 'Дякую' }, shop)).toEqual([
    { title: 'Покупець', lines: ['+38 (050) 123 45 67', 'м. Київ', 'Коваль Олена'] },
    { title: 'Магазин ZELVORA', lines: ['м. Київ, магазин, вул. Хрещатик, 1'] },
  ]);
});
