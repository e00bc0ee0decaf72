import { afterEach, expect, it } from 'vitest';
import type { FilterSelection } from '../../catalog-data/filter/filter-selection.model';
import { dynamicActivateLanguage, i18n } from '../../core/languages/messages';
import { formatAmount, getChips, type Wording } from './chips.model';

afterEach(() => dynamicActivateLanguage('uk', i18n));

const named = (name: string) => ({ 1: { name } });
const wording: Wording = {
  sections: { 1: { name: 'Куртка', plural: 'Куртки' } },
  brands: named('brand'),
  seasons: named('season'),
  collections: named('collection'),
  promotions: named('promotion'),
  tags: named('tag'),
  materials: named('material'),
  productsColors: { white: 'білий', black: 'чорний' },
  i18n,
  language: 'ua',
};
const readChips = (selection: FilterSelection, own?: Partial<Wording>) =>
  getChips(selection, { ...wording, ...own }).map(({ text }) => text);

it('the kinds of filter chips have a fixed sequence, and a value without a name gets no chip', () => {
  const selection: FilterSelection = {
    materials: [1],
    tags: ['1'],
    promotions: [1],
    collections: [1],
    seasons: [1],
    brands: [9, 1],
    sizes: ['42'],
    sections: [1, 9],
    genders: ['genders-all', 'female', 'male'],
    colors: ['black', 'unknown', 'white'],
  };
  expect(readChips(selection).join()).toBe(
    'Чорні,Білі,Жіночі,Чоловічі,Куртки,42,brand,season,collection,promotion,tag,material',
  );
});

it.each([
  ['ua', 'Взуття', '', 'Біле Жіноче'],
  ['ua', 'Одяг', '', 'Білий Жіночий'],
  ['ua', 'Термобілизна', '', 'Біла Жіноча'],
  ['ua', 'Кросівки для залу', '', 'Білі Жіночі'],
  ['ua', "М'ячі", '', 'Білі Жіночі'],
  ['ua', 'Куртка', 'Куртки', 'Білі Жіноча'],
  ['ru', 'Обувь', '', 'Белая Женская'],
  ['ru', 'Брюки для бега', '', 'Белые Женские'],
  ['ru', 'Термобельё', '', 'Белое Женское'],
  ['ru', undefined, '', 'Белые Женские'],
] as const)('%s: colour and gender agree with the section name %s', (language, name, plural, expected) => {
  dynamicActivateLanguage(language === 'ua' ? 'uk' : 'ru', i18n);
  const productsColors = { white: language === 'ua' ? 'Білий' : 'Белый' };
  const own = { language, productsColors, selectedSection: name && { name, plural } };
  expect(readChips({ colors: ['white'], genders: ['female'] }, own).join(' ')).toBe(expected);
});

it.each([
  [12500, 'auto', '12 500'],
  [12499.5, 'auto', '12 499.50'],
  ['12499.5 грн', 'hide', '12 500'],
  [12500, 'show', '12 500.00'],
] as const)('formats %s with the decimals option "%s"', (value, decimal, expected) => {
  expect(formatAmount(value, 'ua', decimal).replace(/\s/g, ' ')).toBe(expected);
});
