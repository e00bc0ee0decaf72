import type { Offer, ProductOffers } from '../../source/catalog-data/products/product.schema';
import type { Promotion } from '../../source/catalog-data/promotions/promotion.schema';
import { text, type Kept } from '../texts';
import { getPromotionId } from './facets';
import type { Product } from './product';

const cardTemplate = text('Знижка [discount]% за Клубною карткою', 'Скидка [discount]% по Клубной карте');
const codeTemplate = text('Знижка [discount]% з кодом [promocode]', 'Скидка [discount]% с кодом [promocode]');
const saleTemplate = text('Знижка [discount]%', 'Скидка [discount]%');
// The app replaces "price" with the price that the customer pays, and calculates the result.
const bonusTemplate = text('[price-price/10] грн з бонусами', '[price-price/10] грн с бонусами');
const bonusPercentTemplate = text('[discount]% бонусами на картку', '[discount]% бонусами на карту');
const BONUS_PERCENT = 10;

function describe(product: Product, promotion: Kept<Promotion>) {
  switch (promotion.type) {
    case 'discountCard':
      return { discount: product.dcDiscount?.android_disc_pr ?? 0, productDescription: cardTemplate };
    case 'promotionCode':
      return { discount: promotion.promocodePercent ?? 0, productDescription: codeTemplate };
    case 'promotion':
      return { discount: product.discountSale, productDescription: saleTemplate };
    case 'bonus':
      return { discount: BONUS_PERCENT, productDescription: product.salePrice ? bonusTemplate : bonusPercentTemplate };
    default:
      return null;
  }
}

/** The offers for a product, by kind of promotion. If several promotions of a kind apply, the first one counts. */
export function getOffers(product: Product, promotions: Kept<Promotion>[]): Kept<ProductOffers> {
  const taken = product.promotions.map(getPromotionId);
  const offers: Kept<ProductOffers> = {};
  for (const promotion of promotions.filter(({ id }) => taken.includes(id))) {
    const { type, id, unique, name, promocode } = promotion;
    const offer = describe(product, promotion);
    if (!type || !offer?.discount || offers[type]) continue;
    const discountAvailable = promotion.discountAvailable === 1;
    offers[type] = {
      id,
      unique,
      name,
      type,
      promocode,
      discountAvailable,
      productId: product.id,
      ...offer,
    } satisfies Kept<Offer>;
  }
  return offers;
}
