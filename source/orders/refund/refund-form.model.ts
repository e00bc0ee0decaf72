import type { I18n } from '@lingui/core';
import type { RefundProduct } from '../../catalog-data/products/order-product.schema';
import { passport } from '../../components/forms/identity-document.constants';
import {
  REGEX_CYRILLIC_LATIN_DASH,
  REGEX_EMAIL,
  REGEX_PASSPORT_NUMBER,
  REGEX_SERIES,
} from '../../core/user/user.constants';
import type { FullOrder } from '../order.schema';
import type { RefundBody } from '../refund.schema';

export type PersonField = 'surname' | 'name' | 'middlename' | 'email';
export type DocumentField = keyof RefundBody['document'];

/** The form's values. The fields have the same names as in the request. */
export type RefundForm = Record<PersonField | DocumentField | 'documentType' | 'reason', string> &
  Pick<RefundBody, 'enteredCorrectly' | 'approveRefundCard' | 'approveRefundConditions'>;

export const createRefundForm = (order: Pick<FullOrder, 'surname' | 'name' | 'middleName' | 'email'>): RefundForm => ({
  surname: order.surname ?? '',
  name: order.name ?? '',
  middlename: order.middleName ?? '',
  email: order.email ?? '',
  documentType: '',
  series: '',
  issuedBy: '',
  number: '',
  date: '',
  reason: '',
  enteredCorrectly: false,
  approveRefundCard: false,
  approveRefundConditions: false,
});

type Rule = [isBroken: boolean, message: string, field?: PersonField];

/** All rules for a refund, in the sequence in which the customer sees their messages. */
function getRules(form: RefundForm, hasProducts: boolean, i18n: I18n): Rule[] {
  const isPassport = form.documentType === passport;
  const isNoName = (text: string) => !REGEX_CYRILLIC_LATIN_DASH.test(text);
  const onlyLetters = i18n._('y08aXL'); // має бути тільки латиниця, кирилиця або знак дефіс, без пробілів

  return [
    [form.surname === '', i18n._('mDERP/') /* Введіть прізвище */, 'surname'],
    [isNoName(form.surname), `${i18n._('dWpfGA') /* В полі «Прізвище» */} ${onlyLetters}`, 'surname'],
    [form.name === '', i18n._('BZW4Xm') /* Введіть ім'я */, 'name'],
    [isNoName(form.name), `${i18n._('2KYnHE') /* В полі «Ім'я» */} ${onlyLetters}`, 'name'],
    [form.middlename === '', i18n._('pgfTMW') /* Введіть по батькові */, 'middlename'],
    [isNoName(form.middlename), `${i18n._('alrMhD') /* В полі «По батькові» */} ${onlyLetters}`, 'middlename'],
    [form.email === '', i18n._('PD5RhO') /* Введіть пошту */, 'email'],
    [!REGEX_EMAIL.test(form.email), i18n._('OB06/f') /* Перевірте дані в полі «Електронна пошта» */, 'email'],

    [form.documentType === '', i18n._('z36EKO') /* Оберіть тип паспорта */],
    [isPassport && form.series === '', i18n._('0t0VAk') /* Введіть серію паспорта */],
    [isPassport && !REGEX_SERIES.test(form.series), i18n._('yK7D1X') /* Перевірте дані в поле «Серія паспорта» */],
    [form.issuedBy === '', i18n._('QMLeXW') /* Введіть ким виданий паспорт */],
    [form.number === '', i18n._('Onv57W') /* Введіть номер паспорта */],
    // The number must contain six digits in a row. So the longer number of an ID card passes too.
    [!REGEX_PASSPORT_NUMBER.test(form.number), i18n._('mT6k4+') /* Проверьте данные в поле «Номер паспорта» */],
    [form.date === '', i18n._('I3L2Rn') /* Введіть дату паспорта */],

    [!hasProducts, i18n._('/RciNI') /* Оберіть товари для повернення */],
    [form.reason === '', i18n._('Bj2NUG') /* Оберіть причину повернення */],
    [!form.enteredCorrectly, i18n._('JjaBvh') /* Оберіть дані паспотра введені коректно */],
    [
      !form.approveRefundCard,
      i18n._('VUYekM') /* Оберіть що ви згодні з тим, що повернення коштів буде … на картку… */,
    ],
    [!form.approveRefundConditions, i18n._('ItpsUj') /* Оберіть що ви згодні з умовами повернення товару */],
  ];
}

type Gap = { message: string; field?: PersonField };

/** Returns the body of the request, or the message about the first thing that is missing or wrong. */
export function checkRefund(
  form: RefundForm,
  products: RefundProduct[],
  i18n: I18n,
): { body: RefundBody; gap?: never } | { gap: Gap; body?: never } {
  const broken = getRules(form, products.length > 0, i18n).find(([isBroken]) => isBroken);
  if (broken) return { gap: { message: broken[1], field: broken[2] } };

  const { series, issuedBy, number, date, ...fields } = form;
  return {
    body: {
      ...fields,
      // The customer chooses the document type and the reason from lists of the server's own values.
      documentType: form.documentType as RefundBody['documentType'],
      reason: form.reason as RefundBody['reason'],
      document: { series, issuedBy, number, date },
      products: products.map((product) => ({ ...product, price: product.totalFinishPrice })),
    },
  };
}
