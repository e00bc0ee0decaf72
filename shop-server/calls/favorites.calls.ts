import { z } from 'zod';
import { getFavoriteProductsSchema } from '../../source/catalog-data/favorites/favorite-products.schema';
import { localFavoriteSchema, type Wish } from '../../source/catalog-data/favorites/favorites.schema';
import {
  favoriteSectionsSchema,
  postSectionFavoriteSchema,
} from '../../source/settings/subscriptions/subscription.schema';
import { Refusal, route, type Call } from '../call';
import { toCard } from '../catalogue/product';
import type { KeptWish } from '../seed/customers.seed';

const wishesSchema = z.object({ wishes: z.array(localFavoriteSchema) });
const favoriteTypeSchema = z.object({ favoriteType: z.literal('sections') });
const removedSectionsSchema = z.object({ sectionIds: z.array(z.number()) });
const emailSchema = z.object({ email: z.string().min(1) });

/** A new product goes to the front. A wish for a whole product replaces the wishes for its sizes. */
export function addWish(kept: KeptWish[], { id, size }: Wish): KeptWish[] {
  const known = kept.find((wish) => wish.id === id);
  if (!known) return [{ id, sizes: [size] }, ...kept];
  const sizes = size === '' ? [''] : [...new Set([...known.sizes, size])];
  return kept.map((wish) => (wish === known ? { id, sizes } : wish));
}

/** A product whose last size is removed is still liked. */
export const removeWish = (kept: KeptWish[], { id, size }: Wish): KeptWish[] =>
  size === ''
    ? kept.filter((wish) => wish.id !== id)
    : kept.map((wish) => (wish.id === id ? { id, sizes: wish.sizes.filter((known) => known !== size) } : wish));

function readFavorites({ shop: { data }, customer }: Call) {
  const products = new Map(data.products.map((product) => [product.id, product]));
  const favoriteProducts = (data.wishes[customer.id] ?? []).flatMap(({ id, sizes }) => {
    const product = products.get(id);
    return product ? [{ ...toCard(product), favoriteSizes: sizes }] : [];
  });
  return { favoriteProducts };
}

function changeWishes(call: Call, change: typeof addWish) {
  const { customer, shop } = call;
  const { wishes } = call.body(wishesSchema, 400);
  shop.data.wishes[customer.id] = wishes.reduce(change, shop.data.wishes[customer.id] ?? []);
}

function checkVisitor({ customer, params }: Call) {
  if (params.idUser !== String(customer.id)) throw new Refusal(4032);
  return customer.id;
}

export const favoritesRoutes = [
  route('GET /user/wishes/', getFavoriteProductsSchema, readFavorites),
  route('PUT /user/wishes/', getFavoriteProductsSchema, (call) => {
    changeWishes(call, addWish);
    return readFavorites(call);
  }),
  route('DELETE /user/wishes/', null, (call) => changeWishes(call, removeWish)),

  route('GET /visitors/:idUser/favorites/', favoriteSectionsSchema, ({ shop, customer, params }) => {
    if (params.idUser !== String(customer.id)) throw new Refusal(4031);
    return { sections: shop.data.subscriptions[customer.id] ?? [] };
  }),
  // Anybody can subscribe, guests too, but not with another customer's e-mail address.
  route('POST /visitor/favorite/', null, (call) => {
    const { shop, visitor } = call;
    const { email } = call.body(emailSchema, 4031);
    const { sectionId, gender } = call.body(postSectionFavoriteSchema, 400);
    const owner = shop.data.users.find((user) => user.email === email);
    if (owner && owner !== visitor) throw new Refusal(4032);
    if (visitor?.email && visitor !== owner) throw new Refusal(4034);
    if (!visitor) return;

    const kept = shop.data.subscriptions[visitor.id] ?? [];
    if (kept.some((known) => known.sectionId === sectionId && known.sex === gender)) return;
    shop.data.subscriptions[visitor.id] = [...kept, { sectionId, sex: gender }];
  }),
  route('DELETE /visitors/:idUser/favorites/', null, (call) => {
    const id = checkVisitor(call);
    call.body(favoriteTypeSchema, 40002);
    const { sectionIds } = call.body(removedSectionsSchema, 40004);
    const { sections, subscriptions } = call.shop.data;
    if (sectionIds.some((sectionId) => !sections.some((section) => section.id === sectionId))) throw new Refusal(40010);
    subscriptions[id] = (subscriptions[id] ?? []).filter(({ sectionId }) => !sectionIds.includes(sectionId));
  }),
];
