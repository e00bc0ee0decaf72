import { expect, it } from 'vitest';
import { product } from '../../../test-support/test-goods';
import type { Offer, ProductFull, ProductOffers } from '../../catalog-data/products/product.schema';
import type { Promotion } from '../../catalog-data/promotions/promotion.schema';
import { getOfferChips, type OfferType } from './offer-chips';

const clubCard = { ios_disc_pr: 1, web_disc_pr: 2, android_disc_pr: 10 };
const running = (...types: (OfferType | undefined)[]) => ({
  promotions: Object.fromEntries(types.map((type, id) => [id, { id, type } as Promotion])),
  promotionsList: types.map((_, id) => id),
});
const offer = (productDescription: string, fields: Partial<Offer> = {}) =>
  ({ unique: 'terms', productDescription, promocode: '', discount: 15, ...fields }) as Offer;

const show = (fields: Partial<ProductFull>, offers: ProductOffers, promotions = running('promotion', 'bonus')) =>
  getOfferChips(product(1, { price: 2000, promotions: [0, 1, 2], ...fields }), offers, promotions).map(
    ({ type, text }) => `${type}: ${text}`,
  );

it('shows one chip for each type of promotion, in the sequence of the running promotions', () => {
  const offers = { promotion: offer('[discount]%'), bonus: offer('бонуси') };
  expect(show({}, offers, running('bonus', 'promotion', 'bonus'))).toEqual(['bonus: бонуси', 'promotion: 15%']);
});

it('a product lists promotions as ids or records; only running promotions with a type get a chip', () => {
  const offers = { promotion: offer('A'), bonus: offer('B') };
  expect(show({ promotions: [1] }, offers)).toEqual(['bonus: B']);
  expect(show({ promotions: [{ id: 1, unique: 'bonus', discount: 5 }] }, offers)).toEqual(['bonus: B']);
  expect(show({}, offers, running(undefined, 'bonus'))).toEqual(['bonus: B']);
  expect(show({}, offers, running())).toEqual([]);
});

it.each([
  [{ salePrice: 1500 }, 'promotion: 1500'],
  [{ salePrice: null }, 'promotion: 2000'],
  [{ salePrice: 0 }, 'promotion: 2000'],
])('inserts the price that the customer pays for a product with %o', (fields, chip) => {
  expect(show(fields, { promotion: offer('[price]') })).toEqual([chip]);
});

it("the club card chip shows the product's percentage instead of the offer's, even if it is 0", () => {
  const withCard = (dcDiscount: ProductFull['dcDiscount']) =>
    show({ dcDiscount }, { discountCard: offer('[discount]%') }, running('discountCard'));
  expect(withCard(clubCard)).toEqual(['discountCard: 10%']);
  expect(withCard({ ...clubCard, android_disc_pr: 0 })).toEqual(['discountCard: 0%']);
  expect(withCard(null)).toEqual([]);
});

it('shows no promocode chip without a promocode, even if the offer has a text', () => {
  const withCode = (promocode: string) =>
    show({}, { promotionCode: offer('За кодом', { promocode }) }, running('promotionCode'));
  expect(withCode('SPORT15')).toEqual(['promotionCode: За кодом']);
  expect(withCode('')).toEqual([]);
});
