import { z } from 'zod';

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
  responses: z.record(z.string(), responseShema).nullable(),
});
export type Review = z.infer<typeof reviewSchema>;
export const reviewsSchema = z.record(z.string(), reviewSchema).nullable();
