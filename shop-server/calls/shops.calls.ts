import { z } from 'zod';
import { pickupShopsSchema, shopsSchema } from '../../source/catalog-data/shops/shop.schema';
import { Refusal, route, type Call } from '../call';
import { findPickupShops } from '../catalogue/pickup-shops';
import { cartLinesSchema } from './cart.calls';

const cartSchema = z.object({
  cart: z.object({ promoCode: z.string(), paidType: z.string() }),
  products: cartLinesSchema,
});

function answerPickupShops(call: Call) {
  const { data } = call.shop;
  const city = data.cities.find(({ linkUnique }) => linkUnique === call.params.cityUnique);
  if (!city) throw new Refusal(4043);
  return findPickupShops(data, city, call.body(cartSchema, 4005).products);
}

export const shopsRoutes = [
  route('GET /shops-service/', shopsSchema, ({ shop }) => shop.data.shops),
  route('POST /shops-service/cities/:cityUnique/', pickupShopsSchema, answerPickupShops),
];
