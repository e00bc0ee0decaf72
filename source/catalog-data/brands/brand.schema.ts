import { z } from 'zod';
import { rows } from '../../core/requests/schema-reader';
import { genderSchema } from '../sections/section.schema';

export const logoSchema = z.object({ src: z.string(), height: z.number(), width: z.number() });

export const brandSchema = z.object({
  name: z.string(),
  id: z.number(),
  unique: z.string(),
  position: z.number(),
  image: logoSchema,
  gender: genderSchema,
  onlyZelvora: z.boolean(),
  published: z.boolean(),
  imageOriginal: z.string(),
});
export type Brand = z.infer<typeof brandSchema>;
export const brandsSchema = rows(brandSchema);
