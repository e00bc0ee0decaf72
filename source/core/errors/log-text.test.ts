import { expect, it } from 'vitest';
import { hidePrivate, toLogJson } from './log-text';

it.each([
  ['/auth/?token=c2VjcmV0&language=ua', '/auth/?token=***&language=ua'],
  ['Token c2VjcmV0', 'Token ***'],
  ['GET /users/olena%40example.com/', 'GET /users/***/'],
  ['wrote to olena.k@example.com.', 'wrote to ***'],
  ['/discountCard/380501234567/bonus/', '/discountCard/***/bonus/'],
  ['?phone=%2B380501234567', '?phone=***'],
  ['call +380 (50) 123-45-67 or 0501234567', 'call *** or ***'],
  ['born 14.05.1990', 'born ***'],
  // What helps to find a fault stays.
  ['order 1703580000 of 2026-12-26, product 4820001234567', 'order 1703580000 of 2026-12-26, product 4820001234567'],
])('hides whom "%s" is about', (text, expected) => {
  expect(hidePrivate(text)).toBe(expected);
});

it('hides the fields that tell of a customer, however deep, and keeps the others', () => {
  const body = { id: 7, name: 'Олена', delivery: { address: 'Хрещатик 1', shopId: 3 }, isDefault: true };
  expect(toLogJson({ code: 4003, scopeData: { body, slug: 'adidas' }, data: 'Олена, ваш кошик порожній' })).toBe(
    '{"code":4003,"scopeData":{"body":{"id":7,"name":"***","delivery":{"address":"***","shopId":3},"isDefault":true},' +
      '"slug":"adidas"},"data":"***"}',
  );
});

it('writes something for a value that has no JSON', () => {
  const cycle: Record<string, unknown> = {};
  cycle.self = cycle;
  expect(toLogJson(cycle)).toBe('[no JSON]');
  expect(toLogJson(undefined)).toBe('undefined');
});
