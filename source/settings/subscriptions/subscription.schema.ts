import { z } from 'zod';
import { rows } from '../../core/requests/schema-reader';

const gender = z.enum(['male', 'female', 'child']);

/** A subscription to a section's new products for one gender. */
export const sectionFavoriteSchema = z.object({ sex: gender, sectionId: z.number() });
export type SectionFavorite = z.infer<typeof sectionFavoriteSchema>;
export const sectionsFavoriteSchema = rows(sectionFavoriteSchema);
export const favoriteSectionsSchema = z.object({ sections: sectionsFavoriteSchema });

/** The body of the request that adds a subscription. */
export const postSectionFavoriteSchema = z.object({
  favoriteType: z.literal('sections'),
  email: z.string(),
  sectionId: z.number(),
  gender,
});
