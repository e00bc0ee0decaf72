import { z } from 'zod';
import { rows } from '../../core/requests/schema-reader';

/** A country in which products are made. */
export const countrySchema = z.object({ id: z.number(), name: z.string(), unique: z.string() });
export type Country = z.infer<typeof countrySchema>;
export const countriesSchema = rows(countrySchema);

/** A technology that a brand has developed for its products. */
export const technologySchema = z.object({
  brandId: z.number(),
  dateCreate: z.string(),
  description: z.string(),
  id: z.number(),
  mainImageId: z.number(),
  name: z.string(),
  sectionId: z.number(),
  langId: z.number(),
});
export type Technology = z.infer<typeof technologySchema>;
export const technologiesSchema = rows(technologySchema);
