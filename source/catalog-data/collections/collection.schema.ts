import { z } from 'zod';
import { rows } from '../../core/requests/schema-reader';
import { genderSchema } from '../sections/section.schema';

export const collectionSchema = z.object({
  id: z.number(),
  unique: z.string(),
  name: z.string(),
  gender: genderSchema,
});
export type Collection = z.infer<typeof collectionSchema>;
export const collectionsSchema = rows(collectionSchema);
