import { Analytics } from '../../analytics/analytics-lists.model';
import { DEFAULT_PRODUCT_DATA } from '../../catalog-data/products/product.constants';
import type { Capsule, ProductFull } from '../../catalog-data/products/product.schema';

export type CapsuleProduct = Capsule['productsInCapsule'][number];

/**
 * The route parameters that let the product page show a capsule's product at once. All products of a capsule have the
 * same `capsules`.
 */
export const getCapsuleProductParams = (
  { nameCapsule }: Pick<Capsule, 'nameCapsule'>,
  product: CapsuleProduct,
  capsules: ProductFull['capsules'],
) => ({
  list: nameCapsule ? Analytics.makeCapsuleItemListName() : '',
  unique: product.unique,
  otherColorList: product.otherColors,
  product: { ...DEFAULT_PRODUCT_DATA, ...product, capsules },
});
