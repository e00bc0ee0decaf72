import { expect, it } from 'vitest';
import type { StoreApi } from 'zustand';
import { createTestApp } from '../../test-support/create-test-app';
import { stubStorage } from '../../test-support/test-goods';
import type { Session } from '../core/session/session.schema';

import { accountOperation } from './account-operation';
import { createUserStore, type Account, type UserStore } from './user.provider';

const olena: Session = { id: 101, role: 'user', token: 'olena' };
const ivan: Session = { id: 102, role: 'user', token: 'ivan' };

type Answer = Partial<Account> | Promise<Partial<Account>>;
const read = accountOperation(
  'read',
  async ({ publishIfLatest }, answer: Answer) => publishIfLatest(await answer),
  () => ({}),
);
const write = accountOperation(
  'write',
  async ({ change }, answer: Answer) => change(await answer),
  () => ({}),
);

function open(session: Session | null = olena) {
  stubStorage();
  const app = createTestApp({}, { session });
  const store = createUserStore(app) as StoreApi<Account> as UserStore;
  return { ...app, held: store.getState, read: read.bind(store), write: write.bind(store) };
}

it.each([
  [olena, null],
  [olena, ivan],
  [null, olena],
])('drops a late answer if the session has changed from %o to %o', async (asking, present) => {
  const { setSession, held, read, write } = open(asking);
  const late = Promise.withResolvers<Partial<Account>>();
  const calls = [read(late.promise), write(late.promise)];
  setSession(present);
  late.resolve({ bankCardNumber: '4111' });
  await Promise.all(calls);
  expect(held().bankCardNumber).toBeNull();
});

it('loading account data does not overwrite a field that was changed in the meantime', async () => {
  const { held, read, write } = open();
  const late = Promise.withResolvers<Partial<Account>>();
  const reading = read(late.promise);
  await write({ bankCardNumber: null });
  late.resolve({ bankCardNumber: '4111', bonuses: { bonus: 5 } });
  await reading;
  expect(held()).toMatchObject({ bankCardNumber: null, bonuses: { bonus: 5 } });
});

it('if two loads of account data overlap, keeps the data that was requested last', async () => {
  const { held, read } = open();
  const late = Promise.withResolvers<Partial<Account>>();
  const first = read(late.promise);
  await read({ bankCardNumber: 'new' });
  late.resolve({ bankCardNumber: 'old' });
  await first;
  expect(held().bankCardNumber).toBe('new');
});
