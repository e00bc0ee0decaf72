import { z } from 'zod';
import { rows, rowsByKey } from '../../core/requests/schema-reader';

export const productsTypeSchema = z.object({
  id: z.number(),
  name: z.string().nullable(),
  unique: z.string().nullable(),
  sectionId: z.number(),
});
export type ProductType = z.infer<typeof productsTypeSchema>;
export const productsTypesSchema = rows(productsTypeSchema);

/** Colour names by colour key. */
export const productsColorsSchema = rowsByKey(z.string());
export const productsColorsResponseSchema = z.object({ colors: productsColorsSchema });
