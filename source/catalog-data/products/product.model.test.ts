import { afterEach, expect, it, vi } from 'vitest';
import { product } from '../../../test-support/test-goods';
import { i18n } from '../../core/languages/messages';
import type { Section } from '../sections/section.schema';
import { getProductAvailableWorldSizes, getProductTopLevelType, Product } from './product.model';

afterEach(() => vi.useRealTimers());

const names = {
  brands: { 1: { name: 'Veltra' } },
  productsTypes: { 5: { name: 'Кеди' }, 6: { name: null } },
  sections: { 101: { name: 'Кросівки' } },
};

it.each([
  [{ brandId: 1, typeId: 5, sectionId: 101 }, 'Кеди Veltra Run'],
  [{ brandId: 1, typeId: 6, sectionId: 101 }, 'Кросівки Veltra Run'],
  [{ brandId: 1, typeId: 77, sectionId: 101 }, 'Кросівки Veltra Run'],
  [{ brandId: 77, typeId: 5 }, 'Кеди Run'],
  [{ brandId: 1, sectionId: 999 }, ' Veltra Run'],
])('names a product with %o "%s"', (fields, title) => {
  const name = Product.getProductName({ ...names, product: product(1, { name: 'Run', ...fields }) });
  expect(Product.getFullProductName(name)).toBe(title);
});

it.each([
  ['ua', 'Кеди', 'female', 'Жіночі'],
  ['ua', 'Взуття', 'male', 'Чоловіче'],
  ['ua', 'Куртка', 'child', 'Дитяча'],
  ['ua', 'Рюкзак', 'unisex', 'Чоловічий'],
  ['ua', 'Кеди', undefined, ''],
  ['ua', '', 'male', ''],
  ['ru', 'Кеды', 'female', 'Женские'],
  ['ru', 'Обувь', 'male', 'Мужская'],
  ['ru', 'Рюкзак', 'all', 'Мужской'],
] as const)('in language %s, the adjective for "%s" with the gender %s is "%s"', (language, name, gender, word) => {
  expect(Product.declinatedGender(null, { name }, true, language, gender)).toBe(word);
});

it('without a product type, the gender word is "unisex" or agrees grammatically with the section name', () => {
  const section = { name: 'Куртка', plural: 'Куртки' };
  expect(Product.declinatedGender(section, { name: 'Жилет' }, null, 'ua', 'male')).toBe('Чоловічі');
  expect(Product.declinatedGender({ ...section, plural: '' }, null, 5, 'ua', 'male')).toBe('Чоловіча');
  expect(Product.declinatedGender(section, null, null, 'ua', 'unisex', i18n)).toBe('Унiсекс');
});

it.each([
  ['unisex', 'male', 'genders-all'],
  ['', 'male', 'male'],
  ['child', 'child', 'child'],
])('converts the sex "%s" to the gender "%s", and for sections to "%s"', (sex, exact, inSections) => {
  expect([Product.getExactGender({ sex }), Product.getSectionTypeGender({ sex })]).toEqual([exact, inSections]);
});

it.each([
  [{}, true, false],
  [{ totalSizesAmount: 0, availability: 1 }, false, true],
  [{ published: false }, false, true],
  [{ trash: true }, false, true],
  [{ published: false, availability: 1 }, true, true],
])('a product with %o: available %s, payment disabled %s', (fields, isAvailable, isPayDisabled) => {
  const good = product(1, { totalSizesAmount: 3, ...fields });
  expect([Product.isProductAvailable(good), Product.isProductPayDisabled(good)]).toEqual([isAvailable, isPayDisabled]);
});

it.each([
  [200, 150, 25, 150],
  [300, 200, 33, 200],
  [100, 71, 29, 71],
  [1000, 999, null, 999],
  [1000, 1000, null, 1000],
  [1000, 1200, null, 1200],
  [1000, 0, null, 1000],
  [1000, null, null, 1000],
  [0, 10, null, 10],
])('price %d, sale price %s: %s per cent discount, the customer pays %d', (price, salePrice, percent, charged) => {
  expect(Product.getSalePercent({ price, salePrice })).toBe(percent);
  expect(Product.getProductSalePrice(salePrice, price)).toBe(charged);
});

it('returns the first six other colours, and does not replace a missing one with a later one', () => {
  const otherColors = [1, 2, 3, 4, 5, 6, 7, 8];
  const known = Object.fromEntries(otherColors.filter((id) => id !== 2).map((id) => [id, id]));
  expect(Product.getLimitedOtherColorsProducts({ otherColors }, known)).toEqual([1, 3, 4, 5, 6]);
});

it("returns a product's best promotion, picture description and price expiry date", () => {
  expect(Product.getMaxPromotion([{ promocodePercent: 10 }, { promocodePercent: 20 }])).toEqual({
    promocodePercent: 20,
  });
  expect(Product.getMaxPromotion([])).toBeNull();

  const describe = (apexProductId: number | null, isTitle: boolean) =>
    Product.getSeoDataForImage({ productName: 'Кеди', apexProductId }, i18n, isTitle, 2);
  expect(describe(7, true)).toBe('Кеди - 7, фото 2 - інтернет-магазин ZELVORA');
  expect(describe(7, false)).toBe('Кеди 7 купити в ZELVORA, фото 2');
  expect(describe(null, true)).toBeUndefined();

  vi.setSystemTime('2021-12-30T12:00:00Z');
  expect(Product.getPriceValidUntil()).toBe('2021-12-31T23:59:59.000Z');
});

const tree: [id: number, parentId: number, unique?: string][] = [
  [65, 1, 'obuv'],
  [97, 1, 'Two'],
  [98, 1, 'aksessuari_1'],
  [101, 65],
  [111, 101],
  [152, 97],
  [900, 899],
  [901, 902],
  [902, 901],
];
const sections = Object.fromEntries(
  tree.map(([id, parentId, unique = '']) => [id, { id, parentId, unique } as Section]),
);

it.each([
  [101, ['isShoes']],
  [111, ['isShoes']],
  [152, ['isClothes']],
  [98, ['isAccessories']],
  [900, []],
  [901, []],
  [999, []],
  [undefined, []],
])('for section %s, the true flags are %o', (productSectionId, kinds) => {
  const flags = Object.entries(getProductTopLevelType({ productSectionId, sections }));
  expect(flags.filter(([, isSet]) => isSet).map(([kind]) => kind)).toEqual(kinds);
});

it("lists a product's sizes in stock, sorted as in the parent section's size list", () => {
  const manual = ['42', '41', '40'].map((worldSize) => ({ sectionId: 65, worldSize }));
  const shoes = { sectionId: 101, sizes: { 40: 0, 41: 2, 42: 1 } };
  expect(getProductAvailableWorldSizes(shoes, sections, [{ sectionId: 97, worldSize: '41' }, ...manual])).toBe(
    '42, 41',
  );
});
