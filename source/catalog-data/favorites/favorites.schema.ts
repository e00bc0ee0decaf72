import { z } from 'zod';

/** A product that the customer likes in one size. If the size is "", they like the product as a whole. */
export const localFavoriteSchema = z.object({ id: z.number(), size: z.string() });
export type Wish = z.infer<typeof localFavoriteSchema>;
