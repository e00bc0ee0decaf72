import { z } from 'zod';
import { rows } from '../../core/requests/schema-reader';

/** One entry of the list that says in which order sizes are shown. */
export const manualSizeSchema = z.object({ sectionId: z.number(), worldSize: z.string() });
export type ManualSize = z.infer<typeof manualSizeSchema>;
export const manualSizesSchema = rows(manualSizeSchema);

const bySize = z.record(z.string(), z.string().nullable());

/** The table that converts a product's sizes to European sizes and to the warehouse's codes. */
export const sizesGridSchema = z.object({
  size: z.string().optional(),
  articules: z.array(z.string()).optional(),
  brandId: z.number().nullable().optional(),
  /** A note for each size, such as the length of the foot. */
  description: z.union([bySize, z.array(z.string().nullable())]).optional(),
  dimensionalGridStandartsTitle: z.string().optional(),
  id: z.number().optional(),
  /** The warehouse's code for each size. The stock of a shop is listed by these codes. */
  intersections: bySize.optional(),
  intersectionsEuro: bySize.optional(),
  sectionId: z.number().optional(),
  sex: z.string().nullable().optional(),
  sizeAvailability: z.boolean().optional(),
});
export type SizesGrid = z.infer<typeof sizesGridSchema>;
