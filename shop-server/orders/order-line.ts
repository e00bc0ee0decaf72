import type { OrderProduct } from '../../source/catalog-data/products/order-product.schema';
import type { Product } from '../catalogue/product';
import type { ShopData } from '../seed';
import type { Kept } from '../texts';

type Sale = {
  product: Product;
  size: string;
  amount: number;
  /** Of all pieces, before and after discounts. */
  totalPrice: number;
  totalFinishPrice: number;
};

/** What an order remembers of a product, whatever becomes of it. */
export function toOrderLine(
  { brands, productTypes, sections }: Pick<ShopData, 'brands' | 'productTypes' | 'sections'>,
  { product, size, ...sale }: Sale,
): Kept<OrderProduct> {
  const { id, unique, articul, name, brandId, typeId, sectionId, price, images } = product;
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
    price,
    bonusAmount: 0,
    smallImage: images[0] ?? '',
    ...sale,
  };
}
