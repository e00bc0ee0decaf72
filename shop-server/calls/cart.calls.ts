import { z } from 'zod';
import { promocodesSchema, recalculateDataSchema } from '../../source/cart/cart.schema';
import { Refusal, route, type Call } from '../call';
import { offerPromocodes, priceCart } from '../catalogue/pricing';

export const cartLinesSchema = z.array(
  z.object({ id: z.int(), articul: z.string(), size: z.string(), amount: z.int().positive() }),
);
const savedCartSchema = z.object({ cartItems: z.unknown() });
const cartSchema = z.object({ products: z.unknown() });
const promoCodeSchema = z.object({ cart: z.object({ promoCode: z.string() }) });
const cardSchema = z.object({ cart: z.object({ card: z.string().regex(/^\d*$/) }) });

const MALFORMED_CART = 4003;
// These codes make the app look for malformed lines and drop them.
const malformedFieldCodes: Record<PropertyKey, number> = { amount: 4005, id: 4006, size: 4007, articul: 4008 };

function readLines(lines: unknown) {
  const { data, error } = cartLinesSchema.safeParse(lines);
  if (data) return data;
  const [, field = ''] = error.issues[0]?.path ?? [];
  throw new Refusal(malformedFieldCodes[field] ?? MALFORMED_CART);
}

const readVisit = ({ shop, visitor }: Call) => ({ data: shop.data, now: shop.now(), customer: visitor });

export const cartRoutes = [
  route('PUT /users/:sessionId/cart/', null, (call) => {
    const { customer, params, shop } = call;
    if (params.sessionId !== String(customer.id)) throw new Refusal(403);
    shop.data.carts[customer.id] = readLines(call.body(savedCartSchema, MALFORMED_CART).cartItems);
  }),

  route('POST /cart-service/recalculate/', recalculateDataSchema, (call) => {
    const lines = readLines(call.body(cartSchema, MALFORMED_CART).products);
    const { promoCode } = call.body(promoCodeSchema, 4002).cart;
    const priced = priceCart({ ...readVisit(call), lines, promoCode });
    if (priced.cart.salePrice > call.shop.data.limits.cartSum) throw new Refusal(40012);
    return priced;
  }),

  route('POST /cart-service/promocodes/', promocodesSchema, (call) => {
    const lines = readLines(call.body(cartSchema, MALFORMED_CART).products);
    call.body(promoCodeSchema, 4002);
    call.body(cardSchema, 40011);
    return offerPromocodes({ ...readVisit(call), lines });
  }),
  // The discounts of these promocodes are calculated for the cart that is saved in the account.
  route('GET /users/:userId/promocodes/', promocodesSchema, (call) => {
    const { customer, params, shop } = call;
    if (params.userId !== String(customer.id)) throw new Refusal(4001);
    const lines = shop.data.carts[customer.id] ?? [];
    return offerPromocodes({ ...readVisit(call), lines }).filter(({ personal }) => personal);
  }),
];
