import { CURRENCY, type AnalyticsItem, type GoodsEvent } from '../../analytics/analytics-events.constants';
import type { Brand } from '../brands/brand.schema';
import type { ProductCard } from './product.schema';

type Product = Pick<ProductCard, 'articul' | 'name' | 'brandId' | 'sectionId'>;
type ById<Item> = Readonly<Record<number, Item | undefined>>;
type Brands = ById<Pick<Brand, 'unique'>>;

export const getAnalyticsItem = (product: Product, brands: Brands, quantity = 1): AnalyticsItem => ({
  item_id: product.articul,
  item_name: product.name,
  item_brand: brands[product.brandId]?.unique ?? '',
  item_category: String(product.sectionId),
  quantity,
});

/**
 * The event for a product that is viewed, liked, added to the cart or removed from it. Its value is the price to pay.
 */
export const getProductEvent = (
  product: Product & Pick<ProductCard, 'price' | 'salePrice'>,
  brands: Brands,
): GoodsEvent => ({
  currency: CURRENCY,
  value: product.salePrice || product.price,
  items: [getAnalyticsItem(product, brands)],
});

export function getAnaliticsCartProducts(
  products: ById<Product | null> | null | undefined,
  lines: readonly { id: number; amount: number }[] | null | undefined,
  brands: Brands,
): AnalyticsItem[] {
  if (!products || !lines) return [];
  return lines.map(({ id, amount }) => {
    const product = products[id];
    return product
      ? getAnalyticsItem(product, brands, amount)
      : { item_brand: '', item_category: '', quantity: amount };
  });
}
