import { z } from 'zod';
import { rows } from '../../core/requests/schema-reader';
import { genderSchema } from '../sections/section.schema';

export const tagSchema = z.object({
  declination: z.string(),
  gender: genderSchema,
  id: z.number(),
  key: z.boolean(),
  name: z.string(),
  parentId: z.number().nullable(),
  unique: z.string(),
  sectionsIds: z.array(z.number()),
});
export type Tag = z.infer<typeof tagSchema>;
export const tagsSchema = rows(tagSchema);
