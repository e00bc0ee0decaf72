import { beforeEach, expect, it, vi } from 'vitest';
import { AbortError, NetworkError } from '../errors/errors';
import { logger } from '../errors/logger';
import { createLoad, joinLoads } from './use-load';

/** A load that the test answers when it likes. */
function createAnswer<Value>() {
  const { promise, resolve, reject } = Promise.withResolvers<Value>();
  return { load: () => promise, resolve, reject };
}
const settle = () => new Promise((resolve) => setTimeout(resolve));

const logError = vi.spyOn(logger, 'error').mockReturnValue();
beforeEach(() => void logError.mockClear());

it('shows what was asked for last, also when the earlier answer comes later', async () => {
  const { store, start } = createLoad<string>();
  const [first, failing, last] = [createAnswer<string>(), createAnswer<string>(), createAnswer<string>()];
  for (const { load } of [first, failing, last]) start(load);

  last.resolve('last');
  await settle();
  first.resolve('first');
  failing.reject(new Error('too late'));
  await settle();

  expect(store.getState()).toMatchObject({ value: 'last', error: null, isLoading: false });
  expect(logError).not.toHaveBeenCalled();
});

it.each(['resolve', 'reject'] as const)('is silent once the screen has been left: %s', async (end) => {
  const { store, start } = createLoad<string>();
  const answer = createAnswer<string>();
  const leave = start(answer.load);
  const before = store.getState();

  leave();
  answer[end]('late');
  await settle();
  await before.reload();

  expect(store.getState()).toBe(before);
  expect(logError).not.toHaveBeenCalled();
});

it('keeps the value when a reload fails, tells why, and can be tried again', async () => {
  const { store, start } = createLoad<string>();
  const answers = [async () => 'good', () => Promise.reject(new Error('refused')), async () => 'better'];
  start(() => answers.shift()!());
  await settle();

  await store.getState().reload();
  expect(store.getState()).toMatchObject({ value: 'good', error: { message: 'refused' }, isLoading: false });
  expect(logError).toHaveBeenCalledOnce();

  await store.getState().reload();
  expect(store.getState()).toMatchObject({ value: 'better', error: null });
});

it('does not blame a new load for the failure of the one before', async () => {
  const { store, start } = createLoad<string>();
  start(() => Promise.reject(new Error('refused')));
  await settle();

  start(createAnswer<string>().load);
  expect(store.getState()).toMatchObject({ error: null, isLoading: true });
});

it('passes over an aborted load in silence', async () => {
  const { store, start } = createLoad<string>();
  start(() => Promise.reject(new AbortError('left')));
  await settle();
  expect(store.getState()).toMatchObject({ error: null, isLoading: false });
});

it('stands for several loads, and repeats only those that failed', async () => {
  const [come, lost] = [vi.fn(), vi.fn()];
  const error = new NetworkError('lost');
  const joined = joinLoads({ error: null, isLoading: true, reload: come }, { error, isLoading: false, reload: lost });
  expect(joined).toMatchObject({ error, isLoading: true });
  await joined.reload();
  expect([come.mock.calls.length, lost.mock.calls.length]).toEqual([0, 1]);
});
