import { z } from 'zod';
import { rows } from '../../core/requests/schema-reader';
import { productSchema } from '../products/product.schema';

/** A product that the customer likes in one size, or as a whole where the size is "". */
export const localFavoriteSchema = z.object({ id: z.number(), size: z.string() });
export type Wish = z.infer<typeof localFavoriteSchema>;

export const favoriteProductSchema = z.object({ ...productSchema.shape, favoriteSizes: z.array(z.string()) });
export type FavoriteProduct = z.infer<typeof favoriteProductSchema>;
export const getFavoriteProductsSchema = z.object({ favoriteProducts: rows(favoriteProductSchema) });
