import { z } from 'zod';

/** An article of the chain's site. */
export const staticSchema = z.object({
  id: z.number(),
  unique: z.string(),
  name: z.string(),
  /** HTML. */
  text: z.string(),
  metatitle: z.string(),
  metadescr: z.string(),
  metakeys: z.string(),
});
export type StaticPage = z.infer<typeof staticSchema>;
