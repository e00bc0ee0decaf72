import { expect, it } from 'vitest';
import { createTestApp, refusal } from '../../test-support/create-test-app';
import { createGate, stubPhone } from '../../test-support/test-goods';
import type { Session } from '../core/session/session.schema';
import type { User, UserNotifications } from '../core/user/user.schema';
import { createUserStore } from './user.provider';

const session: Session = { id: 101, role: 'user', token: 'olena' };
const user: User = {
  id: 101,
  role: 'user',
  name: 'Олена',
  phoneCodeConfirmed: true,
  confirmed: true,
  gender: null,
  email: null,
  middleName: null,
  surname: null,
  cityLinkUnique: null,
  phone: null,
  refCity: null,
  refPost: null,
  card: null,
  birthday: null,
  indexCOATSU: null,
  ownSizes: { clothesSize: null, shoesSize: null, accessoriesSize: null },
  cart: { cartItems: null },
};
const userNotifications: UserNotifications = {
  unsubscriptionTypes: ['lowStocks'],
  viberNotifications: false,
  mobilePushNotifications: true,
  smsNotifications: null,
  emailNotifications: true,
};
const record = { ...user, ...userNotifications };

function open(answer: unknown) {
  stubPhone();
  const app = createTestApp({ '/users/:userId/': answer }, { session });
  const store = createUserStore(app);
  return { app, getUser: store.getState().getUser, held: store.getState };
}

it('holds the customer and his notifications apart, until he leaves', async () => {
  const { app, getUser, held } = open(record);
  expect(await getUser(101)).toEqual(record);
  expect([held().user, held().userNotifications]).toEqual([user, userNotifications]);

  app.setSession(null);
  expect(held()).toMatchObject({ user: null, userNotifications: null });
});

it('does not give the next customer a late record of the first', async () => {
  const gate = createGate();
  const { app, getUser, held } = open(() => gate.pass(record));
  const load = getUser(101);
  await gate.isReached;
  app.setSession({ id: 102, role: 'user', token: 'ivan' });
  gate.open();

  await load;
  expect(held().user).toBeNull();
});

it('asks nothing without an id, and tells why the server refused', async () => {
  const { app, getUser } = open(refusal(4002));
  await expect(getUser(0)).rejects.toThrow('GetUser id not defined');
  expect(app.calls).toEqual([]);
  await expect(getUser(101)).rejects.toThrow('Цей обліковий запис заблоковано');
});
