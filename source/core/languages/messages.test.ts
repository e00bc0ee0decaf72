import { afterEach, expect, it, vi } from 'vitest';
import { dynamicActivateLanguage, i18n } from './messages';
import russian from './messages.ru.json';
import ukrainian from './messages.uk.json';

afterEach(() => dynamicActivateLanguage('uk', i18n));

it.each([
  [1, '1 товар', '1 товар'],
  [2, '2 товари', '2 товара'],
  [5, '5 товарів', '5 товаров'],
  [11, '11 товарів', '11 товаров'],
  [21, '21 товар', '21 товар'],
  [22, '22 товари', '22 товара'],
])('uses the right plural form for the number %i in both languages', (amount, uk, ru) => {
  expect(i18n._('/ScW2o', { 0: amount })).toBe(uk);
  dynamicActivateLanguage('ru', i18n);
  expect(i18n._('/ScW2o', { 0: amount })).toBe(ru);
});

it('uses the general form if a message has no plural form for the number', () => {
  expect(i18n._('A1M3SC', { productsCount: 3 })).toBe('Вартість товарів');
});

it('has every text in both languages', () => {
  expect(Object.keys(russian)).toEqual(Object.keys(ukrainian));
});

it('shows a marker for a missing message', () => {
  expect(i18n._('no such id' as '3QqaYB')).toBe('🚨 missing translation 🚨');
});

it('uses the right plural forms on a phone whose JavaScript engine has no plural rules', async () => {
  const browser = Intl.PluralRules;
  vi.stubGlobal('Intl', {
    NumberFormat: Intl.NumberFormat,
    DateTimeFormat: Intl.DateTimeFormat,
    getCanonicalLocales: Intl.getCanonicalLocales,
  });
  const phoneFile = '../../platform/device/plural-rules.ts';
  await import(phoneFile);

  const numbers = [0, 1, 2, 4, 5, 11, 12, 14, 21, 25, 101, 111, 1002, 1.5];
  for (const locale of ['uk', 'ru']) {
    const forms = (Rules: typeof Intl.PluralRules) => numbers.map((number) => new Rules(locale).select(number));
    expect(forms(Intl.PluralRules)).toEqual(forms(browser));
  }
  vi.unstubAllGlobals();
});
