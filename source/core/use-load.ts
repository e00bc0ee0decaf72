import { useCallback, useEffect, useRef, useState, type DependencyList } from 'react';
import { isAborted, unknownToError, type ExtendedErrorClass } from './errors';

type Load<Value> = { value: Value | undefined; error: ExtendedErrorClass | null; isLoading: boolean };

/**
 * Loads what a screen shows, at first and whenever `deps` change:
 *
 *   const { value, error, isLoading, reload } = useLoad(() => getPromotion(unique), [getPromotion, unique]);
 *
 * Only the latest run counts, and none once the screen has gone. A failure keeps the value that was there.
 */
export function useLoad<Value>(load: () => Promise<Value>, deps: DependencyList) {
  const [state, setState] = useState<Load<Value>>({ value: undefined, error: null, isLoading: true });
  const latestRun = useRef(0);

  // eslint-disable-next-line react-hooks/exhaustive-deps, react-hooks/use-memo -- checked where this hook is called
  const currentLoad = useCallback(load, deps);

  const reload = useCallback(async () => {
    const run = ++latestRun.current;
    const publish = (part: Partial<Load<Value>>) => {
      if (run === latestRun.current) setState((previous) => ({ ...previous, ...part }));
    };
    publish({ isLoading: true });
    try {
      publish({ value: await currentLoad(), error: null, isLoading: false });
    } catch (error) {
      publish(isAborted(error) ? { isLoading: false } : { error: unknownToError(error), isLoading: false });
    }
  }, [currentLoad]);

  const leave = useCallback(() => void latestRun.current++, []);

  useEffect(() => {
    void reload();
    return leave;
  }, [reload, leave]);

  return { ...state, reload };
}
