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
  // only whole words are keys
  ['[discounts]', 'discounts'],
  ['[знижкаdiscount]', 'знижка15'],
  // no finite number
  ['Знижки (до -60%)', 'Знижки до -60%'],
  ['[price/0]', '2000/0'],
  ['[price+]', '2000+'],
  // a code is a word
  ['Код [promocode]', 'Код SPORT-15'],
  ['[promocode: -10%]', 'SPORT-15: -10%'],
  ['[price-100] з [promocode]', '1900 з SPORT-15'],
])('fills "%s"', (template, text) => {
  expect(calculateParseString(template, VALUES)).toBe(text);
});

it('puts a code into the text as it is', () => {
  expect(calculateParseString('[promocode]', { promocode: '$&[price]' })).toBe('$&[price]');
});

it.each([
  ['a key without a value', '[price-10] грн', { price: null }],
  ['a key that is not given', '[discount]%', {}],
  ['an empty code', 'Код [promocode]', { promocode: '' }],
  ['a text that the server has filled badly', 'Знижка undefined%', VALUES],
])('gives no text for %s', (_, template, values) => {
  expect(calculateParseString(template, values)).toBeNull();
});

it('takes 0 for a value, and asks only for the keys in use', () => {
  expect(calculateParseString('Знижка [discount]%', { discount: 0 })).toBe('Знижка 0%');
});
