import { z } from 'zod';
import { orderRefundProductSchema } from '../catalog-data/products/order-product.schema';

/** The server spells "defect" with two f. */
export const refundReasonSchema = z.enum(['notRespondOrder', 'didNotFitSize', 'didNotFitModel', 'deffect']);
export type RefundReason = z.infer<typeof refundReasonSchema>;

/** The address to which the products of one group are returned. */
export const refundDeliverySchema = z.object({
  llc: z.string(),
  storePoint: z.number(),
  edrpou: z.number(),
  phone: z.string(),
  contact_phone: z.string(),
  fullname: z.string(),
  city: z.string(),
  address: z.string(),
  payer: z.string(),
  groupId: z.string(),
  postcode: z.string(),
});
export type RefundDelivery = z.infer<typeof refundDeliverySchema>;
export const refundDeliverySchemaListSchema = z.array(refundDeliverySchema);

export const orderRefundProductsListSchema = z.array(orderRefundProductSchema);

/** Which products of an order can be returned, and for which reasons. */
export const orderRefundProductsSchema = z.object({
  delivery: refundDeliverySchemaListSchema,
  products: orderRefundProductsListSchema,
  productsNotAvailableForReturn: orderRefundProductsListSchema,
  possibleRefundReasons: z.array(z.object({ groupId: z.string(), reasons: z.array(refundReasonSchema) })),
});
export type RefundAvailability = z.infer<typeof orderRefundProductsSchema>;

/** The body of the request for a refund. */
export const refundBodySchema = z.object({
  name: z.string(),
  surname: z.string(),
  middlename: z.string(),
  email: z.string(),
  documentType: z.enum(['passport', 'IDcard']),
  document: z.object({ series: z.string(), issuedBy: z.string(), number: z.string(), date: z.string() }),
  products: z.array(z.object({ ...orderRefundProductSchema.shape, price: z.number() })),
  reason: refundReasonSchema,
  enteredCorrectly: z.boolean(),
  approveRefundCard: z.boolean(),
  approveRefundConditions: z.boolean(),
});
export type RefundBody = z.infer<typeof refundBodySchema>;

export const refundRequestItemSchema = z.object({
  id: z.number(),
  trpoint: z.number(),
  trpoint_name: z.string(),
  cnum: z.number(),
  cashbox: z.number(),
  art: z.string(),
  sizes: z.string(),
  price: z.number(),
  disc: z.number(),
  totalFinishPrice: z.number(),
  backLimitDate: z.string(),
  group_id: z.string(),
});

/** 1: created, 2: in the shop, 3: to be returned in the shop, 4: done, 5: rejected as too late, 6: rejected. */
export const refundRequestStatus = z.literal([1, 2, 3, 4, 5, 6]);

export const orderRefundRequestSchema = z.object({
  create_date: z.string(),
  name: z.string(),
  surname: z.string(),
  middlename: z.string(),
  email: z.string(),
  reason: refundReasonSchema,
  ordid: z.number(),
  id: z.number(),
  comment: z.string(),
  delivery: refundDeliverySchemaListSchema,
  items: z.array(refundRequestItemSchema),
  status: z.object({ status_id: refundRequestStatus, status_descr: z.string(), datetime: z.string() }),
});
export type RefundRequest = z.infer<typeof orderRefundRequestSchema>;
