import { z } from 'zod';
import { rows } from '../../core/requests/schema-reader';

export const materialSchema = z.object({
  id: z.number(),
  name: z.string(),
  unique: z.string(),
  declination: z.string(),
});
export type Material = z.infer<typeof materialSchema>;
export const materialsSchema = rows(materialSchema);
