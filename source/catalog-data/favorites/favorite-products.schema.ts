import { z } from 'zod';
import { rows } from '../../core/requests/schema-reader';
import { productSchema } from '../products/product.schema';

export const favoriteProductSchema = z.object({ ...productSchema.shape, favoriteSizes: z.array(z.string()) });
export type FavoriteProduct = z.infer<typeof favoriteProductSchema>;
export const getFavoriteProductsSchema = z.object({ favoriteProducts: rows(favoriteProductSchema) });
