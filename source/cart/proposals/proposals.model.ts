import { Product } from '../../catalog-data/products/product.model';
import type { ProductCard } from '../../catalog-data/products/product.schema';
import { getSectionTitle } from '../../catalog-data/sections/section.model';
import type { Section } from '../../catalog-data/sections/section.schema';
import type { ProductListParams } from '../../catalog/catalog.routes';
import { GENDERS_ALL } from '../../routing/filter-params.model';

/** Where the proposals stand: in the cart, or in the sheet that tells of an added product. */
export type ProposalsOrigin = 'cart' | 'product';

const ORIGIN_WORDS = { cart: 'Кошик', product: 'Модальне вікно' };

/** The chain's reports know the lists by these words, whichever language the customer reads. */
export const getProposalsListName = (from: ProposalsOrigin, title: string) =>
  `${ORIGIN_WORDS[from]}, динамічні супутні товари, ${title}`;

/** The list of all goods of a row's section, for whoever the row's last product is made for. */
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
