import { z } from 'zod';
import { rows } from '../../core/requests/schema-reader';

const gender = z.enum(['male', 'female', 'child']);

/** A subscription to what is new in a section for one gender. */
export const sectionFavoriteSchema = z.object({ sex: gender, sectionId: z.number() });
export type SectionFavorite = z.infer<typeof sectionFavoriteSchema>;
export const sectionsFavoriteSchema = rows(sectionFavoriteSchema);
export const favoriteSectionsSchema = z.object({ sections: sectionsFavoriteSchema });

/** What the app sends to subscribe. */
export const postSectionFavoriteSchema = z.object({
  favoriteType: z.literal('sections'),
  email: z.string(),
  sectionId: z.number(),
  gender,
});
