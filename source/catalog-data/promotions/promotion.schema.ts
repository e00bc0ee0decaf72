import { z } from 'zod';
import { rows } from '../../core/requests/schema-reader';

/** Usually 0 or 1, but the server doesn't guarantee that. */
export const binarEnumSchema = z.number();

export const promotionSchema = z.object({
  id: z.number(),
  unique: z.string(),
  name: z.string(),
  /** HTML. */
  description: z.string(),
  shortDescription: z.string(),
  image: z.string(),
  badgeImage: z.string().nullable(),
  metadescr: z.string(),
  metakeys: z.string(),
  metatitle: z.string(),
  promocode: z.string(),
  promocodePercent: z.number().optional(),
  type: z.enum(['promotion', 'discountCard', 'promotionCode', 'bonus']).optional(),
  discountAvailable: binarEnumSchema,
  hotDeal: binarEnumSchema,
  novelty: binarEnumSchema,
  showOnFront: binarEnumSchema,
});
export type Promotion = z.infer<typeof promotionSchema>;
export const promotionsSchema = rows(promotionSchema);
