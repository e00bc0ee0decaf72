import type { Brand } from '../../../catalog-data/brands/brand.schema';
import { FILTERS_ORDER } from '../../../catalog-data/filter/filter-query.model';
import type { Maybe } from '../../../catalog-data/maybe';
import { CHILD, FEMALE, MALE } from '../../../catalog-data/products/product.constants';
import type { ProductCard } from '../../../catalog-data/products/product.schema';
import type { Section } from '../../../catalog-data/sections/section.schema';
import { GENDERS_ALL, SECTIONS_ALL, type FilterParams } from '../../../routing/filter-params.model';

import { createSimilarProductParams } from '../../site/catalog-page.model';

type Slugs<Item extends { unique: string }> = Record<string, Pick<Item, 'unique'>>;

export const transformProductGenders = (sex: Maybe<string>): FilterParams['genders'] =>
  sex === CHILD || sex === FEMALE || sex === MALE ? [sex] : GENDERS_ALL;

/**
 * The filter for similar products. The sequence of its keys matters, because a list's screen is identified by its
 * filter as a JSON string.
 */
export function getSimilarProductsFilterParams(
  product: Maybe<Pick<ProductCard, 'sectionId' | 'brandId' | 'sex' | 'colors'>>,
  sections: Slugs<Section>,
  brands: Maybe<Slugs<Brand>>,
  order: string = FILTERS_ORDER.recommended,
): FilterParams {
  const { sections: own = SECTIONS_ALL, ...others } = createSimilarProductParams(product, brands ?? {}, sections);
  return { sections: own, ...others, genders: transformProductGenders(product?.sex), order };
}
