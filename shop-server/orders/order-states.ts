import { addMinutes } from 'date-fns';
import type { KeptOrder } from '../seed/orders.seed';
import { text } from '../texts';

type State = Partial<KeptOrder>;

const MINUTES_TO_PAY = 15;

export const status = (statusLevel: KeptOrder['statusLevel'], statusColor: string, ua: string, ru: string): State => ({
  statusLevel,
  statusColor,
  statusText: text(ua, ru),
});

export const created = status(0, 'gray', 'Створено', 'Создан');

export const awaitsPayment = (now: Date): State => ({
  ...status(2, 'orange', 'Очікує на оплату', 'Ожидает оплаты'),
  availableForPayment: true,
  repeatPayAvailability: false,
  payUntil: addMinutes(now, MINUTES_TO_PAY).toISOString(),
});

export const paymentTimeOver: State = {
  ...status(2, 'orange', 'Час на оплату минув', 'Время на оплату истекло'),
  availableForPayment: false,
  repeatPayAvailability: true,
};

/** For payment in parts: the order waits until the customer has confirmed the payment in the bank's app. */
export const awaitsBank: State = {
  ...status(1, 'orange', 'Підтвердьте покупку в банку', 'Подтвердите покупку в банке'),
  paidStatus: 'processing',
  availableForPayment: false,
  repeatPayAvailability: false,
};

export const paid: State = {
  ...status(3, 'blue', 'Сплачено, збираємо замовлення', 'Оплачено, собираем заказ'),
  paid: true,
  paidStatus: 'paid',
  availableForPayment: false,
  repeatPayAvailability: false,
};

export const completed: State = {
  ...status(5, 'green', 'Виконано', 'Выполнен'),
  paid: true,
  paidStatus: 'paid',
};

export const cancelled: State = {
  ...status(0, 'gray', 'Скасовано', 'Отменён'),
  isCancelled: true,
  paid: false,
  availableForPayment: false,
  repeatPayAvailability: false,
  reverseAvailability: false,
};
