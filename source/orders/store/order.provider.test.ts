import { expect, it } from 'vitest';
import { customerA, customerB, openTestShop } from '../../../test-support/test-shop';
import { createOrderStore } from './order.provider';

const { startApp } = await openTestShop();
const openStore = (session: typeof customerA | null) => createOrderStore(startApp({ session }));

it("lists a customer's orders as the server sorts them, with or without the paid ones", async () => {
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
