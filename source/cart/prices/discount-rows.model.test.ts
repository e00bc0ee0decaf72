import { expect, it } from 'vitest';
import { i18n } from '../../core/languages/messages';
import { getDiscountRows } from './discount-rows.model';

const amounts = {
  discountPromoCode: 1,
  discountBonus: 2,
  discountCard: 3,
  discountPromotion: 4,
  discountRevaluation: undefined,
};

it.each([
  [
    'whole',
    'Знижка за промокодом 1, Знижка на бонуси 2, Знижка по клубній картці 3, Акційна знижка 4, Знижка по переоцінці -',
  ],
  ['line', 'Бонусна знижка 2, Знижка за промокодом 1, Акційна знижка 4, Знижка по КК 3, Знижка по переоцінці -'],
] as const)('lists the discounts with the right titles in the right sequence if `of` is "%s"', (of, rows) => {
  const shown = getDiscountRows(i18n, of, amounts).map(({ title, amount = '-' }) => `${title} ${amount}`);
  expect(shown.join(', ')).toBe(rows);
});
