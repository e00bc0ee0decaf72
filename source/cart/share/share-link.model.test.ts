import { describe, expect, it, vi } from 'vitest';
import type { CartItem } from '../../core/user/user.schema';
import { getLinkTarget } from '../../routing/links/link-target';
import { getShareCartLink, readSharedLines, writeOutBrackets } from './share-link.model';

vi.mock('../../platform/build-settings/build-settings', () => ({
  buildSettings: { productionSite: 'https://shop.test', stageSite: '', devSite: '' },
}));

const line = (fields: Partial<CartItem> = {}): CartItem => ({ id: 5, articul: 'A1', size: 'M', amount: 2, ...fields });
const follow = (link: string) => getLinkTarget(link)?.params as { productsForAdd: unknown; marker?: string };

it("writes a cart as a link in the website's format, and an empty cart as an empty string", () => {
  const lines = [line(), line({ id: 7, articul: 'B/2', size: '42 2/3', amount: 1 })];
  expect(getShareCartLink(lines, 'ua', '123')).toBe(
    'https://shop.test/ua/basket/?productsForAdd[0][id]=5&productsForAdd[0][articul]=A1&productsForAdd[0][size]=M' +
      '&productsForAdd[0][amount]=2&productsForAdd[1][id]=7&productsForAdd[1][articul]=B/2' +
      '&productsForAdd[1][size]=42 2/3&productsForAdd[1][amount]=1&marker=123',
  );
  expect(getShareCartLink([line()], 'ru', null)).toMatch(/^https:\/\/shop\.test\/ru\/basket\/\?.*\[amount\]=2$/);
  expect([getShareCartLink([], 'ua', '123'), getShareCartLink(null, 'ua', null)]).toEqual(['', '']);
});

it('writes links from which the app reads every character back, however many lines the cart has', () => {
  const articles = ['A&B=1', '50%', '%26', 'a+b c', '#1?', 'ЇЖА/[0]', '"<;,>'];
  const lines = Array.from({ length: 60 }, (_, i) =>
    line({ id: i + 1, articul: articles[i % 7]!, size: articles[i % 5]! }),
  );
  const link = getShareCartLink(lines, 'ua', '123');
  const message = writeOutBrackets(link);
  expect(message).not.toMatch(/[[\] ]/);
  for (const { productsForAdd, marker } of [link, message].map(follow)) {
    expect(readSharedLines(productsForAdd)).toEqual({ lines, isSpoilt: false });
    expect(marker).toBe('123');
  }
});

describe('after tampering', () => {
  const good = { id: '5', articul: 'A1', size: 'M', amount: '2' };

  it.each<[string, object]>([
    ['no id', { id: undefined }],
    ['a word as id', { id: 'abc' }],
    ['an empty id', { id: '' }],
    ['an id of 0', { id: '0' }],
    ['an id that is too large for a number', { id: '9'.repeat(400) }],
    ['no articul', { articul: undefined }],
    ['an empty articul', { articul: '' }],
    ['a nested articul', { articul: { x: 'A1' } }],
    ['an empty size', { size: '' }],
    ['two sizes', { size: ['M', 'L'] }],
    ['an amount of 0', { amount: '0' }],
    ['a negative amount', { amount: '-5' }],
    ['half a piece', { amount: '1.5' }],
    ['an amount with an exponent', { amount: '1e99' }],
    ['an amount that is too large to be exact', { amount: '9007199254740993' }],
    ['an amount with a space', { amount: ' 2' }],
    ['a number instead of a string', { amount: 2 }],
  ])('a shared link loses only the line with %s', (_name, fields) => {
    expect(readSharedLines([{ ...good, ...fields }, good])).toEqual({ lines: [line()], isSpoilt: true });
  });

  it.each<[string, unknown]>([
    ['productsForAdd=5', '5'],
    ['productsForAdd[id]=5&productsForAdd[articul]=A1&productsForAdd[size]=M&productsForAdd[amount]=2', good],
    ['productsForAdd[]=5&productsForAdd[]=A1', ['5', 'A1']],
    ['productsForAdd[0][0][id]=5', [[{ id: '5' }]]],
  ])('a shared link with ?$0 has no valid line', (query, expected) => {
    const { productsForAdd } = follow(`https://shop.test/ua/basket/?${query}`);
    expect(productsForAdd).toEqual(expected);
    expect(readSharedLines(productsForAdd)).toEqual({ lines: [], isSpoilt: true });
  });
});
