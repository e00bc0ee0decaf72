import { createContext, use, useEffect } from 'react';
import { createStore, type StoreApi } from 'zustand';
import { useOwnState } from './card/use-own-state';

/** The keys of a list's rows that are on the screen; a card's key is its product's id. */
type VisibleRows = ReadonlySet<number | string>;

export const createVisibleRows = () => createStore<VisibleRows>(() => new Set());

const visibleRowsContext = createContext<StoreApi<VisibleRows> | null>(null);
visibleRowsContext.displayName = 'visibleRowsContext';

/** Stands around a long list, which reports with `rows.setState(new Set(keys), true)`. */
export const VisibleRowsProvider = visibleRowsContext.Provider;

/** A row that leaves sooner is only flung past. */
const STAY = 400;

/**
 * Whether the row has stayed on the screen long enough to be looked at; outside a long list, always.
 * Rows that fly by are not drawn again and load nothing but their first picture.
 */
export function useIsRowInView(key: number | string) {
  const rows = use(visibleRowsContext);
  const [hasStayed, setHasStayed] = useOwnState(key, false);

  useEffect(() => {
    if (!rows) return;
    let stay: ReturnType<typeof setTimeout> | undefined;
    let isTold = false;
    const tell = (isInView: boolean) => {
      if (isInView !== isTold) setHasStayed((isTold = isInView));
    };
    const follow = (visible: VisibleRows) => {
      if (visible.has(key)) {
        stay ??= setTimeout(() => tell(true), STAY);
      } else {
        clearTimeout(stay);
        stay = undefined;
        tell(false);
      }
    };
    follow(rows.getState());
    const unsubscribe = rows.subscribe(follow);
    return () => {
      unsubscribe();
      clearTimeout(stay);
    };
  }, [rows, key, setHasStayed]);

  return !rows || hasStayed;
}
