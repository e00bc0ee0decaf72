import { fullUserSchema, type FullUser } from '../../source/core/user/user.schema';
import { Refusal, route } from '../call';
import type { KeptUser } from '../seed/customers.seed';
import type { Shop } from '../shop';

/** The customer's record as the app gets it, with the cart that he has on every device. */
export const readUser = ({ data }: Shop, user: KeptUser): FullUser => ({
  ...user,
  cart: { cartItems: data.carts[user.id] ?? null },
});

export const accountRoutes = [
  route('GET /users/:userId/', fullUserSchema, ({ shop, customer, params }) => {
    if (params.userId !== String(customer.id)) throw new Refusal(4031);
    return readUser(shop, customer);
  }),
];
