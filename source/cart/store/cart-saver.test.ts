import { beforeEach, expect, it, vi } from 'vitest';
import { createTestApp, refusal, type TestCall } from '../../../test-support/create-test-app';
import { createGate, stubPhone } from '../../../test-support/test-goods';
import { customerA, customerB } from '../../../test-support/test-shop';
import { testUser } from '../../../test-support/test-user';
import { NetworkError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import type { Session } from '../../core/session/session.schema';
import type { CartItem, FullUser } from '../../core/user/user.schema';
import { SAVE_PATIENCE } from './cart-saver';
import { createCartStore } from './cart.provider';

const line = (id: number, amount = 1, size = 'M'): CartItem => ({ id, articul: `A${id}`, size, amount });
const [a, b, c] = [line(1), line(2), line(3)] as const;

type Accounts = Record<number, CartItem[] | null>;
/** What becomes of a PUT: it is carried out, and then the answer may fail or wait. */
type Fate = (call: TestCall) => unknown;

let phone: ReturnType<typeof stubPhone>;
beforeEach(() => {
  phone = stubPhone();
  vi.spyOn(logger, 'warn').mockReturnValue();
});

/** The app anew on the same phone, with a shop that remembers its customers' carts. */
function start(accounts: Accounts, session: Session | null = null) {
  const fates: Fate[] = [];
  const readUser = (id: number) => testUser(id, { cart: { cartItems: accounts[id] ?? null } });
  const app = createTestApp(
    {
      '/users/:userId/': ({ path }: TestCall) => readUser(Number(path.split('/')[2])),
      'PUT /users/:sessionId/cart/': async (call: TestCall) => {
        const fate = fates.shift();
        const refused = fate?.(call);
        if (refused instanceof Error) return refused;
        accounts[Number(call.path.split('/')[2])] = (call.body as { cartItems: CartItem[] }).cartItems;
        return refused;
      },
    },
    { session },
  );
  const report = vi.fn<(error: unknown) => void>();
  const store = createCartStore(app, report);
  const state = store.getState();
  return {
    ...state,
    app,
    report,
    fates,
    lines: () => store.getState().cart,
    puts: () => app.calls.filter(({ method }) => method === 'PUT'),
    /** What the app does after each start and at a pull. */
    load: (isAskedFor?: boolean, answer: FullUser | Promise<FullUser> = readUser(app.getTechStore('session')!.id!)) =>
      state.followUserCart(async () => answer, isAskedFor),
    readUser,
  };
}

/** Until the phone knows that the account has its lines. */
const untilAgreed = () => vi.waitFor(() => expect(phone.storage.getItem('cartMark')).toContain('"isUnsaved":false'));

it("keeps a guest's cart on the phone alone, and joins it with the account to which he comes", async () => {
  const accounts: Accounts = { 101: [line(1, 3), b] };
  const guest = start(accounts);
  await guest.addProductsToCart([line(1, 2), c]);
  await guest.deleteProductWithCart(3, 'M');
  await guest.addProductsToCart([c]);
  expect(guest.app.calls).toEqual([]);
  expect(phone.readList('cart')).toEqual([line(1, 2), c]);

  await guest.mergeUserCart(customerA);
  expect(accounts[101]).toEqual([line(1, 3), c, b]);
  guest.app.setSession(customerA);
  await guest.load();
  expect(guest.lines()).toEqual([line(1, 3), c, b]);
  expect(guest.puts()).toHaveLength(1);
});

it('ends with the last of several changes, however slow the saves are, and sends no more than it must', async () => {
  const accounts: Accounts = { 101: [a] };
  const { load, addProductsToCart, fates, puts } = start(accounts, customerA);
  await load();
  const gate = createGate();
  fates.push(() => gate.pass(null));

  await addProductsToCart([line(1, 2)]);
  await gate.isReached;
  for (const amount of [3, 4, 2, 5, 2]) await addProductsToCart([line(1, amount)]);
  await addProductsToCart([b]);
  gate.open();

  await vi.waitFor(() => expect(accounts[101]).toEqual([line(1, 2), b]));
  expect(puts()).toHaveLength(2);
});

it('tells of a failing save once, loses nothing by a restart, and catches up then', async () => {
  const accounts: Accounts = { 101: [a, b, line(3, 4)] };
  const first = start(accounts, customerA);
  await first.load();
  first.fates.push(...Array<Fate>(4).fill(() => new NetworkError('Failed to fetch')));
  const change = async (lines: CartItem[]) => {
    const tried = first.puts().length;
    await first.updateCart(lines);
    await vi.waitFor(() => expect(first.puts()).toHaveLength(tried + 1));
  };
  await change([a, b, line(3, 4), line(4)]);
  await change([a, line(3, 4), line(4)]);
  await change([a, line(3, 2), line(4)]);
  await vi.waitFor(() => expect(first.report).toHaveBeenCalledOnce());

  const second = start(accounts, customerA);
  await second.load();
  expect(second.lines()).toEqual([a, line(3, 2), line(4)]);
  await vi.waitFor(() => expect(accounts[101]).toEqual([a, line(3, 2), line(4)]));
  await untilAgreed();

  // Once it has worked, another phone's changes win again.
  accounts[101] = [b];
  const third = start(accounts, customerA);
  await third.load();
  expect(third.lines()).toEqual([b]);
});

it('does not take back old lines from a read that left before the last save', async () => {
  const accounts: Accounts = { 101: [a, b] };
  const { load, readUser, deleteProductWithCart, lines, puts } = start(accounts, customerA);
  await load();
  const gate = createGate();
  const late = load(true, gate.pass(readUser(101)));
  await gate.isReached;
  await deleteProductWithCart(2, 'M');
  await vi.waitFor(() => expect(puts()).toHaveLength(1));
  await untilAgreed();
  gate.open();
  await late;
  expect(lines()).toEqual([a]);
});

it("brings the account's lines along when a customer adds one before they have come", async () => {
  phone.keepList('cart', [a]);
  const accounts: Accounts = { 101: [b] };
  const { addProductsToCart, lines } = start(accounts, customerA);
  await addProductsToCart([c]);
  await vi.waitFor(() => expect(accounts[101]).toEqual([a, c, b]));
  await vi.waitFor(() => expect(lines()).toEqual([a, c, b]));
});

it.each<[string, CartItem[] | null, boolean, CartItem[]]>([
  ['an empty account at the start', [], false, [a]],
  ['an empty account at a pull', [], true, []],
  ['an account without a cart at a pull', null, true, [a]],
  ['an account with lines at the start', [b], false, [b]],
])('an unmarked cart and %s', async (_name, account, isAskedFor, expected) => {
  phone.keepList('cart', [a]);
  const { load, lines, puts } = start({ 101: account }, customerA);
  await load(isAskedFor);
  expect(lines()).toEqual(expected);
  expect(puts()).toEqual([]);
});

it('saves for the customer who made the change, though another has come meanwhile', async () => {
  const accounts: Accounts = { 101: [a], 102: [b] };
  const { app, load, addProductsToCart, clearCart, fates, lines, puts } = start(accounts, customerA);
  await load();
  const gate = createGate();
  fates.push(() => gate.pass(null));
  await addProductsToCart([line(1, 2)]);
  await gate.isReached;
  await addProductsToCart([c]);

  await clearCart();
  app.setSession(null);
  app.setSession(customerB);
  await load();
  gate.open();

  await vi.waitFor(() => expect(accounts[101]).toEqual([line(1, 2), c]));
  expect(accounts[102]).toEqual([b]);
  expect(lines()).toEqual([b]);
  expect(puts().map(({ headers }) => headers.Authorization)).toEqual(['Token seed-token-a', 'Token seed-token-a']);
});

it('leaves the lines to a guest when the server ends the session, and knows on his return what he deleted', async () => {
  const accounts: Accounts = { 101: [a, b] };
  const { app, load, deleteProductWithCart, mergeUserCart, lines } = start(accounts, customerA);
  await load();
  app.setSession(null);
  expect(lines()).toEqual([a, b]);
  await deleteProductWithCart(2, 'M');

  await mergeUserCart(customerA);
  expect(accounts[101]).toEqual([a]);
});

it('waits for no save that hangs, and makes sure of the lines when that one ends after all', async () => {
  vi.useFakeTimers();
  const accounts: Accounts = { 101: [a] };
  const { load, updateCart, fates } = start(accounts, customerA);
  await load();
  const gate = createGate();
  // Its lines reach the shop last of all.
  fates.push((call) => gate.pass(null).then(() => void (accounts[101] = (call.body as { cartItems: [] }).cartItems)));
  await updateCart([b]);
  await gate.isReached;
  await updateCart([c]);
  await vi.advanceTimersByTimeAsync(SAVE_PATIENCE);
  expect(accounts[101]).toEqual([c]);

  gate.open();
  await vi.advanceTimersByTimeAsync(SAVE_PATIENCE);
  expect(accounts[101]).toEqual([c]);
  vi.useRealTimers();
});

it('drops spoilt lines alone, and writes no refused cart again that has none', async () => {
  phone.keepList('cart', [a, { id: 'x' }, { ...b, amount: null }]);
  const accounts: Accounts = { 101: null };
  const { addProductsToCart, fates, report, lines, puts } = start(accounts, customerA);
  fates.push(
    () => refusal(4006),
    () => refusal(4006),
  );
  await addProductsToCart([c]);
  expect(lines()).toEqual([a, b, c]);
  await vi.waitFor(() =>
    expect(report.mock.calls.map(([error]) => String(error))).toMatchObject([/Некоректні товари/]),
  );
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(puts()).toHaveLength(1);
});
