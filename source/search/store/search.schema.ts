import { z } from 'zod';
import { logoSchema } from '../../catalog-data/brands/brand.schema';
import { rows } from '../../core/requests/schema-reader';

/** Texts that complete what the customer has typed. */
export const autocompleteSchema = rows(z.string());

export const searchCategorySchema = z.object({ id: z.number(), name: z.string(), unique: z.string() });
export type SearchCategory = z.infer<typeof searchCategorySchema>;
export const searchCategoriesSchema = rows(searchCategorySchema);

export const searchBrandSchema = z.object({
  id: z.number(),
  name: z.string(),
  unique: z.string(),
  image: logoSchema,
});
export type SearchBrand = z.infer<typeof searchBrandSchema>;
export const searchBrandsSchema = rows(searchBrandSchema);

export const popularQueryClientSchema = z.object({
  id: z.number(),
  /** A path on the website, without the language prefix. */
  link: z.string(),
  name: z.string(),
  unique: z.string(),
});
export type PopularQuery = z.infer<typeof popularQueryClientSchema>;
export const popularQueriesClientSchema = rows(popularQueryClientSchema);

/** A popular query as administrators see it. */
export const popularQueryManageSchema = z.object({
  id: z.number(),
  link: z.string(),
  position: z.number(),
  unique: z.string(),
  name: z.object({ ru: z.string(), ua: z.string() }),
});
export type PopularQueryManage = z.infer<typeof popularQueryManageSchema>;
