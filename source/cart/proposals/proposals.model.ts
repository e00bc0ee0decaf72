import { Product } from '../../catalog-data/products/product.model';
import type { ProductCard } from '../../catalog-data/products/product.schema';
import { getSectionTitle } from '../../catalog-data/sections/section.model';
import type { Section } from '../../catalog-data/sections/section.schema';
import type { ProductListParams } from '../../catalog/catalog.routes';
import { GENDERS_ALL } from '../../routing/filter-params.model';

/** Where the recommendations are shown: in the cart, or in the sheet that confirms that a product was added. */
export type ProposalsOrigin = 'cart' | 'product';

const ORIGIN_WORDS = { cart: 'Кошик', product: 'Модальне вікно' };

/**
 * The name of a list in the chain's analytics reports. The words before the title are the same in all languages of the
 * app.
 */
export const getProposalsListName = (from: ProposalsOrigin, title: string) =>
  `${ORIGIN_WORDS[from]}, динамічні супутні товари, ${title}`;

/**
 * Returns the parameters for the list of all products in a section. The list is filtered by gender: that of the last
 * product in the row of recommendations.
 */
export function getSectionListParams(
  section: Pick<Section, 'unique' | 'name' | 'plural'>,
  lastProduct: Pick<ProductCard, 'sex'>,
): ProductListParams {
  const gender = Product.getSectionTypeGender(lastProduct);
  return {
    headerTitle: getSectionTitle(section),
    filterParams: { sections: [section.unique], genders: gender === GENDERS_ALL ? gender : [gender] },
  };
}
