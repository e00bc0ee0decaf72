import { expect, it } from 'vitest';
import type { Section } from '../catalog-data/sections/section.schema';
import type { OwnSizes } from '../core/user/user.schema';
import { getUserGlobalSizeByProduct } from './user.model';

const [SHOES, CLOTHES, ACCESSORIES, BOOKS] = [65, 97, 98, 99];
const tree = { [SHOES]: 'obuv', [CLOTHES]: 'Two', [ACCESSORIES]: 'aksessuari_1', [BOOKS]: 'books' };
const sections = Object.fromEntries(
  Object.entries(tree).map(([id, unique]) => [id, { id: Number(id), parentId: 1, unique } as Section]),
);
const own: OwnSizes = { shoesSize: '27', clothesSize: 'M', accessoriesSize: 'S' };
const none: OwnSizes = { shoesSize: '', clothesSize: null, accessoriesSize: null };

it.each<[string, number, string[], OwnSizes | null, string | null]>([
  ['shoes, whether the size is in stock or not', SHOES, ['26'], own, '27'],
  ['clothes, whether the size is in stock or not', CLOTHES, [], own, 'M'],
  ['shoes if the customer has saved only a clothes size', SHOES, ['27'], { ...none, clothesSize: 'M' }, null],
  ['shoes of one size if the customer has saved no size', SHOES, ['27'], none, null],
  ['an accessory that comes in the saved size', ACCESSORIES, ['S', 'M'], own, 'S'],
  ['an accessory that comes only in other sizes', ACCESSORIES, ['M', 'L'], own, null],
  ['an accessory of one size', ACCESSORIES, ['UNI'], own, 'UNI'],
  ['an accessory of one size if the customer has saved no size', ACCESSORIES, ['UNI'], none, 'UNI'],
  ['an accessory without sizes', ACCESSORIES, [], own, null],
  ['a product that is neither shoes, clothes nor an accessory', BOOKS, ['M'], own, null],
  ['shoes if the customer has no record of sizes', SHOES, ['27'], null, null],
])("picks the customer's size, or none, for %s", (_name, sectionId, stock, ownSizes, size) => {
  const sizes = Object.fromEntries(stock.map((name) => [name, 0]));
  expect(getUserGlobalSizeByProduct({ id: 7, sectionId, sizes }, sections, ownSizes)).toBe(size);
  expect(getUserGlobalSizeByProduct({ sectionId, sizes }, sections, ownSizes)).toBeNull();
});
