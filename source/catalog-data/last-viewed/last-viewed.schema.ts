import { z } from 'zod';
import { rows } from '../../core/requests/schema-reader';
import { productImagesSchema } from '../products/product-images.schema';
import { genderUnionSchema } from '../sections/section.schema';

export const topProductSchema = z.object({
  id: z.number(),
  articul: z.string(),
  unique: z.string(),
  name: z.string(),
  brandId: z.number(),
  seasonId: z.number().nullable(),
  sectionId: z.number(),
  typeId: z.number().nullable(),
  collectionId: z.number().nullable(),
  colors: z.record(z.string(), z.string()).optional(),
  price: z.number(),
  // May be null, as in any product. If the schema rejected null, the product would be missing from the list.
  salePrice: z.number().nullable(),
  sizesGridId: z.number().nullable(),
  sex: genderUnionSchema,
  rating: z.number(),
  reviewsNumber: z.number(),
  fastOrder: z.number(),
  images: productImagesSchema,
  promotions: z.array(z.number()),
  apexProductId: z.number().nullable(),
  discountSale: z.number(),
  onlyZelvora: z.boolean(),
  published: z.boolean(),
  trash: z.boolean(),
  withDiscount: z.boolean(),
  natureSeasons: z.array(z.string()),
  salePriceApp: z.number(),
  newArrivals: z.boolean(),
  totalSizesAmount: z.number(),
  totalLikesAmount: z.number(),
  sizes: z.record(z.string(), z.number()),
});
export type TopProduct = z.infer<typeof topProductSchema>;
export const topProductsSchema = rows(topProductSchema);
