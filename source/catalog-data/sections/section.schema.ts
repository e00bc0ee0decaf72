import { z } from 'zod';
import { rows } from '../../core/requests/schema-reader';

/** The audiences of a section, brand, collection or tag. */
export const genderSchema = z.object({
  child: z.boolean(),
  female: z.boolean(),
  male: z.boolean(),
  unisex: z.boolean(),
});
export type Audiences = z.infer<typeof genderSchema>;

export const genderUnionSchema = z.enum(['child', 'female', 'male', 'all', 'unisex']);

/** The sections form a nested set: the `left` and `right` of a section enclose those of all its descendants. */
export const sectionSchema = z.object({
  id: z.number(),
  unique: z.string(),
  left: z.number(),
  right: z.number(),
  /** 1 for shoes, clothes and accessories, 2 for their children, and so on. */
  level: z.number(),
  name: z.string(),
  parentId: z.number(),
  plural: z.string(),
  gender: genderSchema,
  selected: z.number().optional(),
});
export type Section = z.infer<typeof sectionSchema>;
export const sectionsShema = rows(sectionSchema);

/** A section with the number of products that one brand or season has in it. */
export const sectionByBrandSchema = z.object({
  id: z.number(),
  unique: z.string(),
  level: z.number(),
  name: z.string(),
  parentId: z.number(),
  productAmount: z.number(),
  query: z.record(z.string(), z.union([z.string(), z.array(z.string())])),
});
export type SectionAmount = z.infer<typeof sectionByBrandSchema>;
export const sectionsByBrandSchema = rows(sectionByBrandSchema);
