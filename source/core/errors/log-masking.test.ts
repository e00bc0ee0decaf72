import { expect, it } from 'vitest';
import { maskPrivateData, toLogJson } from './log-masking';

it.each([
  ['/auth/?token=c2VjcmV0&language=ua', '/auth/?token=***&language=ua'],
  ['Token c2VjcmV0', 'Token ***'],
  ['GET /users/olena%40example.com/', 'GET /users/***/'],
  ['wrote to olena.k@example.com.', 'wrote to ***'],
  ['/discountCard/380501234567/bonus/', '/discountCard/***/bonus/'],
  ['?phone=%2B380501234567', '?phone=***'],
  ['call +380 (50) 123-45-67 or 0501234567', 'call *** or ***'],
  ['born 14.05.1990', 'born ***'],
  // Order numbers, dates and product codes stay, because they help to find faults.
  ['order 1703580000 of 2026-12-26, product 4820001234567', 'order 1703580000 of 2026-12-26, product 4820001234567'],
])('masks only the private data in "%s"', (text, expected) => {
  expect(maskPrivateData(text)).toBe(expected);
});

it.each(['olena.k@example.com', 'olena%40example.com', '+380 (50) 123-45-67', '14.05.1990', '?token=c2VjcmV0'])(
  'hides %s in a long text, wherever the text is cut',
  (secret) => {
    const tail = ' x'.repeat(50_000);
    const cutAt = maskPrivateData(tail).length;
    for (let start = cutAt - secret.length - 5; start < cutAt + 5; start++) {
      const hidden = maskPrivateData(`${'/'.repeat(start)}${secret}${tail}`);
      expect(hidden.replaceAll('/', '')).toMatch(/^(\?(token=)?)?(\*\*\*)?( x)*…$/);
    }
  },
);

it('masks very long texts quickly', () => {
  const startedAt = performance.now();
  const hidden = ['a', '%D1%8F', '0 ', '@', '['].map((piece) => maskPrivateData(`/catalog/${piece.repeat(100_000)}`));

  expect(performance.now() - startedAt).toBeLessThan(500);
  expect(hidden).toEqual(Array(5).fill('/catalog/…'));
});

it('hides fields with private data at any depth, and keeps the others', () => {
  const body = { id: 7, name: 'Олена', delivery: { address: 'Хрещатик 1', shopId: 3 }, isDefault: true };
  expect(toLogJson({ code: 4003, scopeData: { body, slug: 'klyvar' }, data: 'Олена, ваш кошик порожній' })).toBe(
    '{"code":4003,"scopeData":{"body":{"id":7,"name":"***","delivery":{"address":"***","shopId":3},"isDefault":true},' +
      '"slug":"klyvar"},"data":"***"}',
  );
});

it('returns a string even for a value that cannot be converted to JSON', () => {
  const cycle: Record<string, unknown> = {};
  cycle.self = cycle;
  expect(toLogJson(cycle)).toBe('[no JSON]');
  expect(toLogJson(undefined)).toBe('undefined');
});
