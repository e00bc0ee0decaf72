import type { I18n } from '@lingui/core';
import type { DiscountKind } from './cart-order.model';

type Titles = Record<DiscountKind, string>;

/**
 * The titles of the discounts, in the sequence in which they are shown. For a single line of the cart, some titles and
 * the sequence differ from those for a whole cart or order. This difference is intended.
 */
const getTitles = (i18n: I18n): Record<'whole' | 'line', Titles> => ({
  whole: {
    discountPromoCode: i18n._('fzy34p'), // Знижка за промокодом
    discountBonus: i18n._('E5pylq'), // Знижка на бонуси
    discountCard: i18n._('Ipguhr'), // Знижка по клубній картці
    discountPromotion: i18n._('xJOkQa'), // Акційна знижка
    discountRevaluation: i18n._('N3R41E'), // Знижка по переоцінці
  },
  line: {
    discountBonus: i18n._('T+q/GM'), // Бонусна знижка
    discountPromoCode: i18n._('fzy34p'), // Знижка за промокодом
    discountPromotion: i18n._('z5tBg8'), // Акційна знижка
    discountCard: i18n._('oeV7iG'), // Знижка по КК
    discountRevaluation: i18n._('N3R41E'), // Знижка по переоцінці
  },
});

/** The discounts of a whole cart or order, or of one line. */
export const getDiscountRows = (i18n: I18n, of: 'whole' | 'line', amounts: Record<DiscountKind, number | undefined>) =>
  Object.entries(getTitles(i18n)[of]).map(([kind, title]) => ({ title, amount: amounts[kind as DiscountKind] }));
