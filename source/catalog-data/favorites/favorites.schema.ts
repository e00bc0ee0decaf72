import { z } from 'zod';

/** A product that the customer likes in one size, or as a whole where the size is "". */
export const localFavoriteSchema = z.object({ id: z.number(), size: z.string() });
export type Wish = z.infer<typeof localFavoriteSchema>;
