import { expect, it } from 'vitest';
import { calculateParseString, type TemplateValues } from './offer-template';

const VALUES: TemplateValues = { price: 2000, discount: 15, promocode: 'SPORT-15' };

it.each([
  ['Save [discount]%', 'Save 15%'],
  ['[price-price/20]', '1900'],
  ['[price-price/20] грн з [discount]%', '1900 грн з 15%'],
  ['[10+10/2]', '15'],
  ['[100-10-20]', '70'],
  ['[2*3+4*5]', '26'],
  ['[1000/3]', '333.3333333333333'],
  ['[10 20-5]', '15'],
  ['[price - discount% грн]', '1985'],
  // brackets
  ['(discount]', '15'],
  ['[[discount]]', '[15]'],
  ['no group, price', 'no group, price'],
  ['[]', '[]'],
  ['[discount\n]', '[discount\n]'],
  // only whole words are keys, but Cyrillic letters don't count as part of a word
  ['[discounts]', 'discounts'],
  ['[знижкаdiscount]', 'знижка15'],
  // nothing is calculated if the result would not be a finite number
  ['Знижки (до -60%)', 'Знижки до -60%'],
  ['[price/0]', '2000/0'],
  ['[price+]', '2000+'],
  // a promocode is a word, not a formula
  ['Код [promocode]', 'Код SPORT-15'],
  ['[promocode: -10%]', 'SPORT-15: -10%'],
  ['[price-100] з [promocode]', '1900 з SPORT-15'],
])('fills in the template "%s"', (template, text) => {
  expect(calculateParseString(template, VALUES)).toBe(text);
});

it('inserts a promocode unchanged', () => {
  expect(calculateParseString('[promocode]', { promocode: '$&[price]' })).toBe('$&[price]');
});

it.each([
  ['a key whose value is null', '[price-10] грн', { price: null }],
  ['a key whose value is missing', '[discount]%', {}],
  ['an empty promocode', 'Код [promocode]', { promocode: '' }],
  ['a text in which the server has written "undefined"', 'Знижка undefined%', VALUES],
])('returns null for %s', (_, template, values) => {
  expect(calculateParseString(template, values)).toBeNull();
});

it('accepts 0 as a value, and needs values only for the keys in the template', () => {
  expect(calculateParseString('Знижка [discount]%', { discount: 0 })).toBe('Знижка 0%');
});
