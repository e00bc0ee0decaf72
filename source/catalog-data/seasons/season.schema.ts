import { z } from 'zod';
import { rows } from '../../core/requests/schema-reader';

const season = {
  name: z.string(),
  id: z.number(),
  unique: z.string(),
  trash: z.number().optional(),
  key: z.literal([0, 1]),
  position: z.number().nullable(),
};

export const seasonShortSchema = z.object({
  ...season,
  discount: z.number().nullable(),
  gender: z.record(z.string(), z.boolean()),
});
export type SeasonShort = z.infer<typeof seasonShortSchema>;
export const seasonsSchema = rows(seasonShortSchema);

const genderImage = z.object({ image: z.string() });
export const genderInfoSchema = z.object({ male: genderImage, female: genderImage, child: genderImage });

export const seasonSchema = z.object({ ...season, genderInfo: genderInfoSchema });
export type Season = z.infer<typeof seasonSchema>;
export const seasonResponseSchema = z.object({ season: seasonSchema });
