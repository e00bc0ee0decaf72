import { productSchema, type ProductFull } from '../../source/catalog-data/products/product.schema';
import type { Kept } from '../texts';

type Words = 'name' | 'description' | 'apexMaterials' | 'metatitle' | 'metadescr' | 'metakeys';

/** A product as the shop stores it. */
export type Product = Omit<ProductFull, Words> & Kept<Pick<ProductFull, Words>>;

const cardFields = productSchema.omit({ description: true, apexMaterials: true }).shape;
const cardKeys = Object.keys(cardFields) as (keyof typeof cardFields)[];

/** The data of a product for lists: everything but the long texts, which only the product's page shows. */
export const toCard = (product: Product) =>
  Object.fromEntries(cardKeys.map((key) => [key, product[key]])) as Pick<Product, keyof typeof cardFields>;

export const getPaidPrice = ({ price, salePrice }: Product) => salePrice || price;

/** Whether lists contain the product. Its own page exists in any case. */
export const isListed = ({ published, trash }: Product) => published && !trash;

/** Whether a string has the form of a slug, even if no record has this slug. */
export const isSlug = (text: string) => /^[\w.-]+$/.test(text);
