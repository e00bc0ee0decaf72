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
  ['a branch', { post: 'Відділення №1' }, {}, 'м. Ірпінь, Нова пошта, Відділення №1'],
  ['a courier', { deliveryType: 7, post: '', address: 'вул. Садова, 12' }, {}, 'м. Ірпінь, Укрпошта, вул. Садова, 12'],
  ['a shop', { deliveryType: 2 }, shop, 'м. Київ, магазин, вул. Хрещатик, 1'],
  ['a shop that is not known', { deliveryType: 8 }, {}, 'м. Ірпінь, магазин'],
  ['a carrier that is not known', { deliveryType: 9, city: null, address: 'вул. Садова, 12' }, {}, 'вул. Садова, 12'],
])('tells the way to %s', (_name, fields, at, text) => {
  expect(getDelivery(fields, at)).toBe(text);
});

it('leaves out what an order does not have, but no title', () => {
  expect(getOrderDetails(i18n, { ...order, paidType: 'instant' }, {})).toEqual([
    { title: 'Отримувач', lines: ['+38 (050) 123 45 67', 'м. Ірпінь', 'Коваль Олена'] },
    { title: 'Доставка', lines: ['м. Ірпінь, Нова пошта'] },
    { title: 'Оплата', lines: [] },
    { title: 'Комментар', lines: [] },
  ]);
});

it('tells of a purchase in a shop only who bought and where', () => {
  expect(getOrderDetails(i18n, { ...order, offline: true, description: 'Дякую' }, shop)).toEqual([
    { title: 'Покупець', lines: ['+38 (050) 123 45 67', 'м. Київ', 'Коваль Олена'] },
    { title: 'Магазин ZELVORA', lines: ['м. Київ, магазин, вул. Хрещатик, 1'] },
  ]);
});
