import { z } from 'zod';

/** Replaces an empty list with one empty URL. So a first image always exists; an empty URL shows the placeholder. */
export const productImagesSchema = z.array(z.string()).overwrite((images) => (images.length > 0 ? images : ['']));
