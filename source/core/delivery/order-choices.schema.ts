import { z } from 'zod';
import { PAYMENT_COD, PAYMENT_INSTANT, PAYMENT_LIQ_PAY, PAYMENT_MONOBANK, PAYMENT_NONE } from './payment.constants';

/** The payments that a customer can choose. */
export const createOrderPaymentTypeSchema = z.enum([PAYMENT_COD, PAYMENT_LIQ_PAY, PAYMENT_MONOBANK]);
export type CreateOrderPaymentType = z.infer<typeof createOrderPaymentTypeSchema>;

/** All payments that a new order can have. The customer can't choose the last two. */
export const allOrderPaymentTypesSchema = z.enum([
  ...createOrderPaymentTypeSchema.options,
  PAYMENT_INSTANT,
  PAYMENT_NONE,
]);

/** A yes/no field of the order form. */
export const toggleBinarSchema = z.literal([0, 1]);
