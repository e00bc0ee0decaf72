import type { I18n } from '@lingui/core';
import type { Promotion } from '../../catalog-data/promotions/promotion.schema';

// The names and descriptions that the chain's staff use for types and flags of promotions. No screen shows them yet.

export const PROMO_TYPES = {
  promotion: 'promotion',
  discountCard: 'discountCard',
  promotionCode: 'promotionCode',
  bonus: 'bonus',
} as const satisfies Record<string, Promotion['type']>;
type PromotionType = keyof typeof PROMO_TYPES;

export const promotionTypesArray = Object.values(PROMO_TYPES);

export function getPromotionTypes(i18n: I18n) {
  const describe = <Type extends PromotionType>(type: Type, label: string, description: string) => ({
    checked: type,
    value: type,
    label,
    description,
  });
  return {
    promotion: describe(
      'promotion',
      i18n._('5mGoKn') /* Акція */,
      i18n._('LkuBI0') /* …чому поточні ціни саме такі… */,
    ),
    bonus: describe('bonus', i18n._('rweRkq') /* Бонус */, i18n._('dmNZQX') /* …отримує бонус за товар… */),
    promotionCode: describe(
      'promotionCode',
      i18n._('ExWj4d') /* Промокод */,
      i18n._('NhJlWh') /* …промокоду в кошику */,
    ),
    discountCard: describe('discountCard', i18n._('OKYX4y') /* Клубна картка */, i18n._('knWtP9') /* Знижки… */),
  };
}

export const createPromotionsTypesOptions = (i18n: I18n) =>
  Object.values(getPromotionTypes(i18n)).map(({ label, value }) => ({ label, value }));

/** Labels and descriptions for the 0/1 flags of a promotion. */
export const getPromotionConfiguration = (i18n: I18n) =>
  [
    {
      value: 'showOnFront',
      label: i18n._('vhR2ix'), // Відображати як публікацію у розділі акцій
      description: i18n._('ZIacLI'), // Акцію буде відображено на сайті/додатку біля інших акцій
    },
    { value: 'novelty', label: i18n._('sLxD9q') /* Товари цієї акції вважаються новинками */, description: '' },
    {
      value: 'hotDeal',
      label: i18n._('xOj2Uc') /* Товари цієї акції вважаються гарячими пропозиціями */,
      description: '',
    },
    {
      value: 'discountAvailable',
      label: i18n._('PoYOIL'), // На товари цієї акції діє знижка за Клубною карткою
      description: i18n._('tAgvwL'), // Іноді є необхідність відключати Клубну Карту…
    },
  ] satisfies { value: keyof Promotion; label: string; description: string }[];
