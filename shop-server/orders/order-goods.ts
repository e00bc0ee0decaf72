import type { OrderProduct } from '../../source/catalog-data/products/order-product.schema';
import type { PricedCart } from '../catalogue/pricing';
import type { ShopData } from '../seed';
import type { KeptOrder } from '../seed/orders.seed';
import type { Kept } from '../texts';

/** A line of an order, with the data that decides later whether and how it can be returned. */
export type KeptOrderLine = Kept<OrderProduct> & {
  refundDenied: boolean;
  /** The same for all lines that were sold together. They can only be returned together. */
  groupId?: string;
  /** The refund point to which the line is returned, if not the first of the `refundPoints`. */
  storePoint?: number;
};

/**
 * The products as an order stores them, with the sums that the cart has shown. Later changes of a product don't affect
 * them.
 */
export function toOrderGoods(
  { products, brands, productTypes, sections }: Pick<ShopData, 'products' | 'brands' | 'productTypes' | 'sections'>,
  { cart, products: lines }: PricedCart,
) {
  return {
    products: lines.map(({ id, size, amount, price, salePrice }): KeptOrderLine => {
      const product = products.find((product) => product.id === id)!;
      const { unique, articul, name, brandId, typeId, sectionId, images, refundDenied } = product;
      return {
        productId: String(id),
        unique,
        articul,
        brand: brands.find((brand) => brand.id === brandId)?.name ?? '',
        model: name,
        type: productTypes.find((type) => type.id === typeId)?.name ?? null,
        section: sections.find((section) => section.id === sectionId)?.name ?? '',
        sectionId,
        size,
        worldSize: size,
        amount,
        price,
        totalPrice: price * amount,
        totalFinishPrice: salePrice,
        bonusAmount: 0,
        smallImage: images[0] ?? '',
        refundDenied: refundDenied === 1,
      };
    }),
    totalPrice: cart.price,
    totalFinishPrice: cart.salePrice,
    discountTotal: cart.discount,
    discountRevaluation: cart.discountRevaluation,
    discountPromotion: cart.discountPromotion,
    discountCard: cart.discountCard,
    discountBonus: cart.discountBonus,
    discountPromoCode: cart.discountPromoCode,
    promoCode: cart.promoCode || null,
  } satisfies Partial<KeptOrder>;
}

type Stock = Pick<ShopData, 'products'>;

function changeStock({ products }: Stock, order: KeptOrder, sign: 1 | -1) {
  for (const { productId, size, amount } of order.products) {
    const product = products.find(({ id }) => String(id) === productId);
    if (!product) continue;
    product.sizes[String(size)] = (product.sizes[String(size)] ?? 0) + sign * amount;
    product.totalSizesAmount += sign * amount;
  }
}

export const takeFromStock = (stock: Stock, order: KeptOrder) => changeStock(stock, order, -1);
export const giveBackToStock = (stock: Stock, order: KeptOrder) => changeStock(stock, order, 1);
