import type { z } from 'zod';
import type { allOrderPaymentTypesSchema } from './order-choices.schema';
import { PAYMENT_COD, PAYMENT_INSTANT, PAYMENT_LIQ_PAY, PAYMENT_MONOBANK, PAYMENT_NONE } from './payment.constants';

/** Where the customer pays: on the site's pay page, in parts in a bank's app, at the door, or without this app. */
type PaymentKind = 'payPage' | 'bankApp' | 'atDoor' | 'elsewhere';

const PAYMENT_KINDS = {
  [PAYMENT_LIQ_PAY]: 'payPage',
  [PAYMENT_MONOBANK]: 'bankApp',
  [PAYMENT_COD]: 'atDoor',
  [PAYMENT_INSTANT]: 'elsewhere',
  [PAYMENT_NONE]: null,
} as const satisfies Record<z.infer<typeof allOrderPaymentTypesSchema>, PaymentKind | null>;

type Kinds = typeof PAYMENT_KINDS;

/** The payments of these kinds. A record of them holds what each needs of its own, and misses a new one. */
export type PaymentOf<Kind extends PaymentKind> = {
  [Payment in keyof Kinds]: Kinds[Payment] extends Kind ? Payment : never;
}[keyof Kinds];

/** False for the words of marketplaces and former services, which an order may carry too. */
export const isPaymentOf = <Kind extends PaymentKind>(
  payment: string | null,
  ...kinds: Kind[]
): payment is PaymentOf<Kind> => (kinds as (PaymentKind | null)[]).includes(PAYMENT_KINDS[payment as keyof Kinds]);
