import { z } from 'zod';
import { rowsByKey } from '../../core/requests/schema-reader';

const textOrNull = z.string().nullable();

/** An answer to a review. */
export const responseShema = z.object({ date: z.string(), name: textOrNull, text: textOrNull });

export const reviewSchema = z.object({
  date: z.string(),
  id: z.number(),
  mark: z.number(),
  minus: textOrNull,
  name: textOrNull,
  plus: textOrNull,
  productId: z.number(),
  text: textOrNull,
  responses: rowsByKey(responseShema).nullable(),
});
export type Review = z.infer<typeof reviewSchema>;
export const reviewsSchema = rowsByKey(reviewSchema).nullable();
