import type { Brand } from '../../catalog-data/brands/brand.schema';
import type { Maybe } from '../../catalog-data/maybe';
import {
  MAX_INFOLINES_VALUE,
  ROWS_VALUE_BETWEEN_INFOLINES,
  UNISEX,
} from '../../catalog-data/products/product.constants';
import type { ProductType } from '../../catalog-data/products/product-dictionaries.schema';
import type { ProductCard } from '../../catalog-data/products/product.schema';
import { isShoes } from '../../catalog-data/sections/section.model';
import type { Section } from '../../catalog-data/sections/section.schema';
import type { Language } from '../../core/languages/locales.constants';
import { GENDERS_ALL } from '../../routing/filter-params.model';

type Records<Item> = Record<string, Item>;

/** The filters that find products similar to this one. A filter is left out if its value is unknown. */
export function createSimilarProductParams(
  product: Maybe<Pick<ProductCard, 'sectionId' | 'brandId' | 'sex' | 'colors'>>,
  brands: Records<Pick<Brand, 'unique'>>,
  sections: Records<Pick<Section, 'unique'>>,
): Partial<Record<'genders' | 'sections' | 'brands' | 'colors', string[]>> {
  if (!product) return {};
  const section = sections[product.sectionId];
  const brand = brands[product.brandId];
  const color = product.colors[0];
  return {
    genders: [product.sex === UNISEX ? GENDERS_ALL : product.sex],
    ...(section && { sections: [section.unique] }),
    ...(brand && { brands: [brand.unique] }),
    ...(color && { colors: [color] }),
  };
}

export const checkArrayByObjectValues = (keys: string[], record: Record<string, unknown>) =>
  keys.every((key) => record[key] === key);

export const isSalePriceValid = ({ price, salePrice }: Pick<ProductCard, 'price' | 'salePrice'>) =>
  Boolean(salePrice) && Number(salePrice) < price;

/** How many info lines a grid shows before the product at this position. */
export function infolinesValueOnCatalogPage(
  position: number,
  counts: readonly [number | string, number | string, number | string],
  productsInRow = 1,
) {
  const place = counts.reduce<number>((sum, count) => sum + Number(count), position + 1);
  const lines = Math.floor(place / (productsInRow * ROWS_VALUE_BETWEEN_INFOLINES)) - 1;
  return String(Math.min(Math.max(lines, 0), MAX_INFOLINES_VALUE));
}

const SIZE_PICTURES = {
  jacket: ['kurtka-vetrovka', 'kofta', 'kurtka', 'puhovik', 'rubashka', 'plate'],
  shirt: ['kurtka-zhilet', 'mayka', 'polo', 'futbolka', 'top'],
  trousers: ['legginsi', 'bryuki'],
};

/** The name of the site's picture that shows how to measure this kind of product. */
export function getProductSizeGridImage(
  { sectionId, typeId }: Pick<ProductCard, 'sectionId' | 'typeId'>,
  productsTypes: Records<Pick<ProductType, 'unique'>>,
  sections: Records<Pick<Section, 'unique' | 'parentId'>>,
  language: Language,
) {
  const section = sections[sectionId];
  const type = (section && productsTypes[typeId ?? '']?.unique) || '';
  const kind = isShoes(sections[section?.parentId ?? '']?.unique ?? '')
    ? 'shoes'
    : Object.entries(SIZE_PICTURES).find(([, types]) => types.includes(type))?.[0];
  return `${kind ? `grid-${kind}-image` : 'gridimage'}-${language}`;
}
