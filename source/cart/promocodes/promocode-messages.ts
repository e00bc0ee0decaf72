import type { I18n } from '@lingui/core';

const NOT_FOR_THESE_GOODS = 'A3Hg/b'; // Промокод не поширюється на товари в кошику
const NOT_IN_THE_SHOP = 'cyqlks'; // Присутні товари, яких немає у вибраному магазині

const MESSAGES = {
  401: 'ilpE/3', // Авторизуйтесь, щоб продовжити
  4001: NOT_FOR_THESE_GOODS,
  4002: 'g6WXFQ', // Промокод незадіяний оскільки знижка за ДК або бонусами більше ніж знижка за промокодом
  4003: NOT_FOR_THESE_GOODS,
  4004: '60fKpg', // Промокод не дійсний, перевірте промокод і спробуйте ще раз
  4005: NOT_FOR_THESE_GOODS,
  4006: 'eEeYCj', // Промокод активований, ваш кошик перерахований
  4007: 'lmuh96', // Промокод активований, він поширюється не на всі товари в кошику, ваш кошик перерахований
  4008: 'dhKZ49', // Ви використовували цей промокод. За умовами акції промо-код можна використати один раз
  4009: 'zAgXkk', // Промокод некоректний, перевірте промокод і спробуйте ще раз
  4042: NOT_IN_THE_SHOP,
  4043: NOT_IN_THE_SHOP,
  4044: NOT_IN_THE_SHOP,
  40010: 'UlhpE6', // Присутні товари, які не мають розмірної сітки, зверніться до підтримки
} as const;

/**
 * The message for one of the server's result codes for a promocode; undefined if the app doesn't know the result code.
 */
export function handlePromocodesInfoMessage(code: number, i18n: I18n): string | undefined {
  const id = (MESSAGES as Partial<Record<number, (typeof MESSAGES)[keyof typeof MESSAGES]>>)[code];
  return id && i18n._(id);
}

/** The messages for these result codes, one per line. */
export const getPromocodeMessages = (codes: number[] | null, i18n: I18n) =>
  (codes ?? []).map((code) => handlePromocodesInfoMessage(code, i18n) ?? '').join('\n');
