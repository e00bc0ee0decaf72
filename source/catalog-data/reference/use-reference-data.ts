import { useEffect, useEffectEvent } from 'react';
import { useReferenceContext } from './reference.provider';
import type { ReferenceLoad } from './reference.store';

/**
 * Returns whether these data have loaded, for a screen that would be empty or wrong without them. Data that have failed
 * to load are requested again when the screen opens, and by `reload`.
 */
export function useReferenceData(...names: ReferenceLoad[]) {
  const load = useReferenceContext((store) => store.load);
  const isLoaded = useReferenceContext(({ states }) => names.every((name) => states[name].isLoaded));
  const isUnderWay = useReferenceContext(({ states }) => names.some((name) => states[name].isLoading));
  const error = useReferenceContext(({ states }) => names.map((name) => states[name].error).find(Boolean) ?? null);

  const reload = () => load(names);
  const begin = useEffectEvent(reload);
  useEffect(() => void begin(), []);

  return {
    isLoaded,
    /**
     * Also true before the first attempt, and during a retry. Until the retry has ended, `error` is the previous error.
     */
    isLoading: isUnderWay || !(isLoaded || error),
    error,
    reload,
  };
}
