import { useEffect, useState, type DependencyList } from 'react';
import { createStore, useStore } from 'zustand';
import { isAborted, unknownToError, type ExtendedErrorClass } from '../errors/errors';
import { logger } from '../errors/logger';

type Load<Value> = {
  /** The latest that has arrived. */
  value: Value | undefined;
  /** Why the latest run failed. */
  error: ExtendedErrorClass | null;
  isLoading: boolean;
  /** Runs once more; never fails. */
  reload: () => Promise<void>;
};

type Report = (error: unknown) => void;
/** The signal tells that a later run has begun, or that the screen has gone. With it a call ends that nobody wants. */
type LoadValue<Value> = (signal: AbortSignal) => Promise<Value>;

/** Runs a screen's loads. Only the latest run counts, and none once the screen has been left. */
export function createLoad<Value>(report: Report = logger.error) {
  /** Null once the screen has been left. */
  let load: LoadValue<Value> | null = null;
  let latest = new AbortController();

  const store = createStore<Load<Value>>(() => ({ value: undefined, error: null, isLoading: true, reload }));

  async function reload(): Promise<void> {
    if (!load) return;
    latest.abort();
    const { signal } = (latest = new AbortController());
    if (!store.getState().isLoading) store.setState({ isLoading: true });
    try {
      const value = await load(signal);
      if (!signal.aborted) store.setState({ value, error: null, isLoading: false });
    } catch (error) {
      if (signal.aborted) return;
      if (isAborted(error)) return store.setState({ isLoading: false });
      report(error);
      store.setState({ isLoading: false, error: unknownToError(error) });
    }
  }

  return {
    store,
    /** Begins to run this load; gives the function by which the screen takes its leave. */
    start(next: LoadValue<Value>) {
      load = next;
      // Why something else could not be loaded says nothing about this.
      if (store.getState().error) store.setState({ error: null });
      void reload();
      return () => {
        load = null;
        latest.abort();
      };
    },
  };
}

type Attempt = Pick<Load<unknown>, 'error' | 'isLoading'> & { reload: () => unknown };

/** Several loads as one, for a screen that needs them all. Another try repeats only those that failed. */
export const joinLoads = (...loads: Attempt[]) => ({
  error: loads.map(({ error }) => error).find(Boolean) ?? null,
  isLoading: loads.some(({ isLoading }) => isLoading),
  reload: () => Promise.all(loads.map(({ error, reload }) => error && reload())),
});

/**
 * Loads what a screen shows, at first and whenever `deps` change:
 *
 *   const { value, error, isLoading, reload } = useLoad(() => getPromotion(unique), [getPromotion, unique]);
 *
 * A failed run is logged and leaves the value that was there; an aborted one is passed over in silence. A screen that
 * does more about a failure than to log it says so in `report`, which is taken from its first draw.
 */
export function useLoad<Value>(load: LoadValue<Value>, deps: DependencyList, report?: Report): Load<Value> {
  const [{ store, start }] = useState(() => createLoad<Value>(report));
  // eslint-disable-next-line react-hooks/exhaustive-deps -- the linter checks them where this hook is called
  useEffect(() => start(load), deps);
  return useStore(store);
}

/**
 * The same where one thing can take the place of another on the same screen: a value counts only for the key that it
 * was loaded for.
 */
export function useLoadFor<Key, Value>(
  load: LoadValue<Value>,
  deps: DependencyList,
  key: Key,
  report?: Report,
): Load<Value> {
  const { value: answer, ...state } = useLoad(
    async (signal) => ({ key, value: await load(signal) }),
    // eslint-disable-next-line react-hooks/exhaustive-deps -- the linter checks them where this hook is called
    deps,
    report,
  );
  return { ...state, value: answer?.key === key ? answer?.value : undefined };
}
