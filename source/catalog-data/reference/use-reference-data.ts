import { useEffect, useEffectEvent } from 'react';
import { useReferenceContext } from './reference.provider';
import type { ReferenceLoad } from './reference.store';

/**
 * Whether all of this has come, for a screen that would be empty or wrong without it. What has failed is asked for
 * again when the screen opens, and by `reload`.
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
    /** Also before the first try, and while `error` tells of the last one. */
    isLoading: isUnderWay || !(isLoaded || error),
    error,
    reload,
  };
}
