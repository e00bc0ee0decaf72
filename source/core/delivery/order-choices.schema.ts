import { z } from 'zod';

/** The payments that a customer can choose. */
export const createOrderPaymentTypeSchema = z.enum(['COD', 'liqpay', 'monobank']);
export type CreateOrderPaymentType = z.infer<typeof createOrderPaymentTypeSchema>;

/** The payments that a new order can carry. */
export const allOrderPaymentTypesSchema = z.enum([...createOrderPaymentTypeSchema.options, 'instant', 'none']);

/** A yes or no of the order form. */
export const toggleBinarSchema = z.literal([0, 1]);
