import { match } from 'path-to-regexp';
import type { Envelope } from '../source/core/session/session.schema';
import { Call, Refusal, type Route } from './call';
import { addressesRoutes } from './calls/addresses.calls';
import { cardsRoutes } from './calls/cards.calls';
import { cartRoutes } from './calls/cart.calls';
import { deliveriesRoutes } from './calls/deliveries.calls';
import { dictionariesRoutes } from './calls/dictionaries.calls';
import { favoritesRoutes } from './calls/favorites.calls';
import { formsRoutes } from './calls/forms.calls';
import { homeRoutes } from './calls/home.calls';
import { listsRoutes } from './calls/lists.calls';
import { notificationsRoutes } from './calls/notifications.calls';
import { ordersRoutes } from './calls/orders.calls';
import { productsRoutes } from './calls/products.calls';
import { profileRoutes } from './calls/profile.calls';
import { reviewsRoutes } from './calls/reviews.calls';
import { searchRoutes } from './calls/search.calls';
import { sessionRoutes } from './calls/session.calls';
import { shopsRoutes } from './calls/shops.calls';
import { startRoutes } from './calls/start.calls';
import type { Shop } from './shop';
import type { ShopRequest } from './shop-request';
import { toWire } from './texts';

const countParameters = (path: string) => path.split(':').length;

// Fixed paths come before templates, so that "/products-service/colors/" is not taken for a product called "colors".
const routes = [
  ...startRoutes,
  ...sessionRoutes,
  ...profileRoutes,
  ...cardsRoutes,
  ...deliveriesRoutes,
  ...formsRoutes,
  ...cartRoutes,
  ...favoritesRoutes,
  ...notificationsRoutes,
  ...dictionariesRoutes,
  ...productsRoutes,
  ...reviewsRoutes,
  ...listsRoutes,
  ...searchRoutes,
  ...shopsRoutes,
  ...homeRoutes,
  ...ordersRoutes,
  ...addressesRoutes,
]
  .sort((first, second) => countParameters(first.path) - countParameters(second.path))
  .map((route) => ({
    ...route,
    read: match<Record<string, string>>(route.path, { sensitive: true, trailing: false }),
  }));

const refuse = (code: number, data: unknown = null): Envelope<unknown> => ({ code, status: 'error', data });

/** Answers a call of the API. Returns an envelope even if something is wrong with the request. */
export function answerCall(shop: Shop, request: ShopRequest): Envelope<unknown> {
  const name = `${request.method} ${request.path}`;
  try {
    for (const route of routes) {
      const found = route.method === request.method && route.read(request.path);
      if (found) return answerRoute(route, new Call(shop, request, found.params), name);
    }
    return refuse(404);
  } catch (error) {
    if (error instanceof Refusal) return refuse(error.code, error.data);
    if (error instanceof URIError) return refuse(400); // invalid percent-encoding in the path
    console.error(`${name} failed:`, error);
    return refuse(500);
  }
}

function answerRoute({ schema, answer }: Route, call: Call, name: string) {
  const data = toWire(answer(call) ?? null, call.language, call.request.site);
  const faults = schema?.safeParse(data).error?.issues ?? [];
  if (faults.length === 0) return { code: 200, status: 'ok', data };
  // The app would only show that something went wrong, so log the details here.
  for (const { path, message } of faults.slice(0, 5))
    console.error(`${name} answers wrongly: ${path.join('.')}: ${message}`);
  return refuse(500, `${faults[0]?.path.join('.')}: ${faults[0]?.message}`);
}
