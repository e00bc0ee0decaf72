import type { ProductCard } from '../products/product.schema';
import type { Promotion } from './promotion.schema';

/** The current promotions that include the product. */
export const getProductPromotions = (
  product: Pick<ProductCard, 'promotions'> | null | undefined,
  promotions: Record<string, Promotion>,
) => (product?.promotions ?? []).flatMap((entry) => promotions[typeof entry === 'number' ? entry : entry.id] ?? []);
