import { Product } from '../../../catalog-data/products/product.model';
import type { ProductCard } from '../../../catalog-data/products/product.schema';

export type MainAction = 'goToCart' | 'addToCart' | 'viewSimilar' | 'notify';

type Situation = {
  product: Pick<ProductCard, 'sizes' | 'totalSizesAmount' | 'availability' | 'published' | 'trash'>;
  selectedSize: string | null;
  /** The pieces of this size in the cart. */
  amountInCart: number;
  /** Whether there are sizes on show: one that can't be seen can't be followed either. */
  hasSizeOptions: boolean;
};

export const isInStock = ({ sizes }: Pick<ProductCard, 'sizes'>, size: string | null) =>
  size !== null && (sizes[size] ?? 0) > 0;

/** The one thing that the page offers to a customer who has chosen this size, or none yet. */
export function getMainAction({ product, selectedSize, amountInCart, hasSizeOptions }: Situation): MainAction | null {
  const canBeBought = selectedSize === null ? Product.isProductAvailable(product) : isInStock(product, selectedSize);
  if (!canBeBought) return hasSizeOptions ? 'notify' : null;
  if (amountInCart > 0) return 'goToCart';
  return product.totalSizesAmount > 0 ? 'addToCart' : 'viewSimilar';
}

/** A withdrawn product stays on show, though it can't be paid for. */
export const isMainActionDisabled = (product: Situation['product']) =>
  Product.isProductAvailable(product) && Product.isProductPayDisabled(product);
