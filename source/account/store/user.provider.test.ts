import { expect, it } from 'vitest';
import { createTestApp, refusal } from '../../../test-support/create-test-app';
import { createGate, stubPhone } from '../../../test-support/test-goods';
import { testUser } from '../../../test-support/test-user';
import type { Session } from '../../core/session/session.schema';
import type { UserNotifications } from '../../core/user/user.schema';
import { createUserStore } from './user.provider';

const session: Session = { id: 101, role: 'user', token: 'olena' };
const userNotifications: UserNotifications = {
  unsubscriptionTypes: ['lowStocks'],
  viberNotifications: false,
  mobilePushNotifications: true,
  smsNotifications: null,
  emailNotifications: true,
};
const record = testUser(101, { name: 'Олена', ...userNotifications });
const user = Object.fromEntries(Object.entries(record).filter(([key]) => !(key in userNotifications)));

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
  const { app, getUser, held } = open(refusal(4002));
  await expect(getUser(0)).rejects.toThrow('GetUser id not defined');
  expect(app.calls).toEqual([]);
  await expect(getUser(101)).rejects.toThrow('Цей обліковий запис заблоковано');
  expect(held().isUserLoadFailed).toBe(true);
});
