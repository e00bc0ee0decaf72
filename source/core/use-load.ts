import { useEffect, useState, type DependencyList } from 'react';
import { createStore, useStore } from 'zustand';
import { isAborted, unknownToError, type ExtendedErrorClass } from './errors';

type Load<Value> = {
  /** The latest that has arrived. */
  value: Value | undefined;
  /** Why the latest run failed. */
  error: ExtendedErrorClass | null;
  isLoading: boolean;
  /** Runs once more; never fails. */
  reload: () => Promise<void>;
};

/** Runs a screen's loads. Only the latest run counts, and none once the screen has been left. */
export function createLoad<Value>() {
  let load: () => Promise<Value>;
  let latestRun = 0;

  const store = createStore<Load<Value>>(() => ({ value: undefined, error: null, isLoading: true, reload }));

  async function reload() {
    const run = ++latestRun;
    const publish = (part: Partial<Load<Value>>) => run === latestRun && store.setState(part);
    if (!store.getState().isLoading) publish({ isLoading: true });
    try {
      publish({ value: await load(), error: null, isLoading: false });
    } catch (error) {
      publish({ isLoading: false, ...(!isAborted(error) && { error: unknownToError(error) }) });
    }
  }

  return {
    store,
    /** Begins to run this load; gives the function by which the screen takes its leave. */
    start(next: () => Promise<Value>) {
      load = next;
      void reload();
      return () => void latestRun++;
    },
  };
}

/**
 * Loads what a screen shows, at first and whenever `deps` change:
 *
 *   const { value, error, isLoading, reload } = useLoad(() => getPromotion(unique), [getPromotion, unique]);
 *
 * A failed run leaves the value that was there; an aborted one is passed over in silence.
 */
export function useLoad<Value>(load: () => Promise<Value>, deps: DependencyList): Load<Value> {
  const [{ store, start }] = useState(() => createLoad<Value>());
  // eslint-disable-next-line react-hooks/exhaustive-deps -- the linter checks them where this hook is called
  useEffect(() => start(load), deps);
  return useStore(store);
}
