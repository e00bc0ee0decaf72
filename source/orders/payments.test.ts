import { expect, it } from 'vitest';
import { i18n } from '../core/languages/messages';
import { typePaidSchema, type Order, type OrderPaymentMethod } from './order.schema';
import { getPayArea } from './screen/pay-area.model';
import { checkIsOrderPaidWithCard, convertPaymentMethodToText } from './sheets/order-texts.model';

const online = 'Оплата карткою онлайн';
const onReceipt = 'Післяплата';
const inParts = 'Оплата частинами ПриватБанк';

type Area = ReturnType<typeof getPayArea>;
const table: Record<OrderPaymentMethod, [text: string, whileToBePaid: Area, givesReceiptOncePaid: boolean]> = {
  liqpay: [online, 'pay', true],
  monobank: ['Monobank частинами', null, true],
  COD: [onReceipt, null, false],
  instant: ['', null, false],
  none: ['', 'timer', false],
  fondy: [online, null, true],
  fondyToken: [online, null, true],
  details: [onReceipt, 'timer', false],
  liqpayHold: [online, 'timer', true],
  terminal: [onReceipt, 'timer', false],
  payParts: [inParts, 'timer', true],
  payPartsII: [inParts, 'timer', true],
  outletPay: [onReceipt, 'timer', false],
  kasta: ['kasta', 'timer', false],
  rozetka: ['rozetka', 'timer', false],
  prom: ['prom', 'timer', false],
  fondySaveCard: ['fondySaveCard', 'timer', false],
  applePay: ['applePay', 'timer', false],
  googlePay: ['googlePay', 'timer', false],
};

it.each(typePaidSchema.options)(
  "knows a payment method's text and payment area, and whether to expect a receipt: %s",
  (paidType) => {
    const order = { paidType, paid: false, availableForPayment: true, repeatPayAvailability: false } as Order;
    const found = [convertPaymentMethodToText(i18n, paidType), getPayArea(order), checkIsOrderPaidWithCard(paidType)];
    expect(found).toEqual(table[paidType]);
  },
);
