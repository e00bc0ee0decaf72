import { expect, it } from 'vitest';
import { i18n } from '../../core/languages/messages';
import { getDeliveryText } from './delivery-text';

it.each([
  [1500, 1500, 'Доставимо\nбезкоштовно'],
  [1499, 1500, 'Безкоштовно від 1500 грн'],
  [1500, '1500', 'Доставимо\nбезкоштовно'],
  [999, '1500', 'Безкоштовно від 1500 грн'],
  [0, 0, 'Доставимо\nбезкоштовно'],
  [1500, null, null],
  [1500, undefined, null],
  [1500, '', null],
  [1500, 'soon', null],
])('for a price of %s and free delivery from %j, the text is %j', (price, sum, text) => {
  expect(getDeliveryText(price, sum, i18n)).toBe(text);
});
