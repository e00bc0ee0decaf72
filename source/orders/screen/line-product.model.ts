import type { OrderProduct, RefundProduct } from '../../catalog-data/products/order-product.schema';
import { DEFAULT_PRODUCT_DATA } from '../../catalog-data/products/product.constants';
import type { ProductFull } from '../../catalog-data/products/product.schema';

type Line = Pick<
  RefundProduct,
  'id' | 'unique' | 'articul' | 'name' | 'image' | 'size' | 'amount' | 'totalFinishPrice'
>;

function toProduct(line: Line, totalPrice: number, sectionId = DEFAULT_PRODUCT_DATA.sectionId): ProductFull {
  const getPriceOfOne = (sum: number) => Math.round((100 * sum) / Math.max(line.amount, 1)) / 100;
  const salePrice = getPriceOfOne(line.totalFinishPrice);
  return {
    ...DEFAULT_PRODUCT_DATA,
    id: line.id,
    articul: line.articul,
    unique: line.unique,
    sectionId,
    name: line.name,
    images: [line.image],
    price: getPriceOfOne(totalPrice),
    salePrice,
    salePriceApp: salePrice,
    sizes: { [line.size]: 1 },
    // Whether any are left only the page will know.
    totalSizesAmount: 1,
    availability: 1,
  };
}

/** What an order knows of a product, for its page to show until that has loaded. */
export const getProductOfLine = (line: OrderProduct) =>
  toProduct(
    { ...line, id: Number(line.productId), name: line.model, image: line.smallImage },
    line.totalPrice,
    line.sectionId,
  );

/** The same of a line that goes back, of which only the price that was paid is known. */
export const getProductOfRefund = (line: RefundProduct) => toProduct(line, line.totalFinishPrice);
