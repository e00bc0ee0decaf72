import { z } from 'zod';

export const countrySchema = z.object({ id: z.number(), name: z.string(), unique: z.string() });
export type Country = z.infer<typeof countrySchema>;
export const countriesSchema = z.array(countrySchema);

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
export const technologiesSchema = z.array(technologySchema);

const textOrNull = z.string().nullable();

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
