import { z } from 'zod';

/** Whoever shows the first picture finds one: the picture view draws its placeholder for an empty address. */
export const productImagesSchema = z.array(z.string()).overwrite((images) => (images.length > 0 ? images : ['']));
