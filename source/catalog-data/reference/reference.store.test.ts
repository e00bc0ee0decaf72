import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AbortError, NetworkError, PermissionError, ValidationError } from '../../core/errors/errors';
import { PATIENCE } from '../../core/requests/answer-in-time';
import { createToasterStore } from '../../core/toaster/toaster.provider';
import { createReferenceStore, REFERENCE_LOADS, type ReferenceOperations } from './reference.store';

vi.mock('../../core/errors/logger');
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

type Answer = () => Promise<unknown>;
const come: Answer = async () => {};
const hang: Answer = () => new Promise(() => {});
const fail =
  (error: Error): Answer =>
  () =>
    Promise.reject(error);
const isLost = new NetworkError('lost');
/** Long enough for all tries of a load that the line breaks off. */
const TRIES = 5000;

/** `tags` answers the loads of the tags, one after the other; all else comes. */
function start(...tags: Answer[]) {
  const asked: string[] = [];
  const toaster = createToasterStore();
  const operations = Object.fromEntries(
    REFERENCE_LOADS.map((name) => [
      name,
      () => {
        asked.push(name);
        return name === 'getTags' ? tags.shift()!() : come();
      },
    ]),
  ) as ReferenceOperations;
  const { getState } = createReferenceStore(operations, toaster.getState());
  return {
    asked,
    toaster,
    load: () => getState().load(),
    async loadAtLength() {
      const end = getState().load();
      await vi.advanceTimersByTimeAsync(TRIES);
      await end;
    },
    getTags: () => getState().states.getTags,
  };
}

it('asks again only for what has not come', async () => {
  const { asked, load, loadAtLength, getTags } = start(...Array<Answer>(4).fill(fail(isLost)), come);
  await loadAtLength();
  expect(getTags()).toMatchObject({ isLoaded: false, isLoading: false, error: { message: 'lost' } });
  expect([...new Set(asked)].sort()).toEqual([...REFERENCE_LOADS].sort());

  asked.length = 0;
  await Promise.all([load(), load()]);
  expect(getTags()).toEqual({ isLoaded: true, isLoading: false, error: null });
  expect(asked).toEqual(['getTags']);
});

it('stops the app for no call that a bad line breaks off', async () => {
  const { toaster, loadAtLength, getTags } = start(fail(isLost), fail(isLost), fail(isLost), come);
  await loadAtLength();
  expect(getTags().isLoaded).toBe(true);
  expect(toaster.getState()).toMatchObject({ error: null, messages: [] });
});

it('counts a load without an answer as lost, asks anew, and takes whichever answer comes first', async () => {
  const first = Promise.withResolvers<void>();
  const { toaster, load, getTags } = start(() => first.promise, hang);
  void load();
  await vi.advanceTimersByTimeAsync(PATIENCE);
  expect(getTags()).toMatchObject({ isLoaded: false, isLoading: false, error: expect.any(NetworkError) });

  void load();
  expect(getTags()).toMatchObject({ isLoading: true, error: expect.any(NetworkError) });
  first.resolve();
  await vi.advanceTimersByTimeAsync(PATIENCE);
  expect(getTags()).toEqual({ isLoaded: true, isLoading: false, error: null });
  expect(toaster.getState().error).toBeNull();
});

it.each([
  ['a refusal', new ValidationError('refused'), { before: true, after: true }],
  ['a lost connection', isLost, { before: true, after: false }],
  ['a 401, also for a guest', new PermissionError('who?'), { before: false, after: false }],
  ['an aborted call', new AbortError('signed out'), { before: false, after: false }],
])('%s stops the app before and after the first tap: %o', async (_name, error, stops) => {
  for (const [moment, isStopped] of Object.entries(stops)) {
    const { toaster, loadAtLength } = start(...Array<Answer>(4).fill(fail(error)));
    if (moment === 'after') toaster.getState().beginUse();
    await loadAtLength();
    expect(!!toaster.getState().error, moment).toBe(isStopped);
  }
});

it('asks once more, as a guest, where the session ended on the way', async () => {
  const { asked, toaster, load, getTags } = start(fail(new PermissionError('expired')), come);
  await load();
  expect(asked.filter((name) => name === 'getTags')).toHaveLength(2);
  expect(getTags().isLoaded).toBe(true);
  expect(toaster.getState()).toMatchObject({ error: null, messages: [] });
});
