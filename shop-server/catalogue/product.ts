import { productSchema, type ProductFull } from '../../source/catalog-data/products/product.schema';
import type { Kept } from '../texts';

type Words = 'name' | 'description' | 'apexMaterials' | 'metatitle' | 'metadescr' | 'metakeys';

/** A product as the shop keeps it. */
export type Product = Omit<ProductFull, Words> & Kept<Pick<ProductFull, Words>>;

const cardFields = productSchema.omit({ description: true, apexMaterials: true }).shape;
const cardKeys = Object.keys(cardFields) as (keyof typeof cardFields)[];

/** What lists tell of a product: all but its long texts, which only its own page shows. */
export const toCard = (product: Product) =>
  Object.fromEntries(cardKeys.map((key) => [key, product[key]])) as Pick<Product, keyof typeof cardFields>;

export const getPaidPrice = ({ price, salePrice }: Product) => salePrice || price;

/** Whether lists show the product; its own page does so in any case. */
export const isListed = ({ published, trash }: Product) => published && !trash;

/** Whether a text could name a record at all. */
export const isSlug = (text: string) => /^[\w.-]+$/.test(text);
