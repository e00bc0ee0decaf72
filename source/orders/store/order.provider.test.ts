import { expect, it } from 'vitest';
import { customerA, customerB, openTestShop } from '../../../test-support/test-shop';
import { createOrderStore } from './order.provider';

const { startApp } = await openTestShop();
const openStore = (session: typeof customerA | null) => createOrderStore(startApp({ session }));

it("stores a customer's orders in the shop's sequence, and leaves out the paid ones if requested", async () => {
  const store = openStore(customerA);
  await store.getState().getOrders({ withPaidType: true });
  const { orders, ordersList } = store.getState();
  expect(ordersList.slice(0, 3)).toEqual([1001, 1013, 1002]);

  await store.getState().getOrders({ withPaidType: false });
  expect(store.getState().ordersList).toEqual(ordersList.filter((id) => !orders[id]?.paid));

  expect(await openStore(customerB).getState().getOrders({ withPaidType: true })).toEqual({
    orders: {},
    ordersList: [],
    mayLackOrders: false,
  });
});
