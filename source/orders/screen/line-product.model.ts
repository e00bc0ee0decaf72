import type { OrderProduct } from '../../catalog-data/products/order-product.schema';
import { DEFAULT_PRODUCT_DATA } from '../../catalog-data/products/product.constants';
import type { ProductFull } from '../../catalog-data/products/product.schema';

/** What an order knows of a product, for its page to show until that has loaded. */
export function getProductOfLine(line: OrderProduct): ProductFull {
  const getPriceOfOne = (sum: number) => Math.round((100 * sum) / Math.max(line.amount, 1)) / 100;
  const salePrice = getPriceOfOne(line.totalFinishPrice);
  return {
    ...DEFAULT_PRODUCT_DATA,
    id: Number(line.productId),
    articul: line.articul,
    unique: line.unique,
    sectionId: line.sectionId,
    name: line.model,
    images: [line.smallImage],
    price: getPriceOfOne(line.totalPrice),
    salePrice,
    salePriceApp: salePrice,
    sizes: { [line.size]: 1 },
    // Whether any are left only the page will know.
    totalSizesAmount: 1,
    availability: 1,
  };
}
