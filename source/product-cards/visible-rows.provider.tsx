import { createContext, use, useEffect } from 'react';
import { createStore, type StoreApi } from 'zustand';
import { useStateFor } from '../components/use-state-for';

export type VisibleRows = {
  /** The keys of the list's rows that are on the screen. A card's key is its product's id. */
  keys: ReadonlySet<number | string>;
  /** Whether the list moves too fast for the customer to look at a row. */
  isRushing: boolean;
};

export const createVisibleRows = () => createStore<VisibleRows>(() => ({ keys: new Set(), isRushing: false }));

const visibleRowsContext = createContext<StoreApi<VisibleRows> | null>(null);
visibleRowsContext.displayName = 'visibleRowsContext';

/** Wraps a list. `value` is a store from `createVisibleRows`, to which the list reports its visible rows. */
export const VisibleRowsProvider = visibleRowsContext.Provider;

/**
 * A row counts as in view after this many milliseconds on the screen. A row that leaves sooner was only scrolled past.
 */
const STAY = 400;

/**
 * Whether the row has stayed on the screen long enough to be looked at. Always true if no list reports its rows. Rows
 * that only fly past are not redrawn, and load nothing but their first picture.
 */
export function useIsRowInView(key: number | string) {
  const rows = use(visibleRowsContext);
  const [hasStayed, setHasStayed] = useStateFor(key, false);

  useEffect(() => {
    if (!rows) return;
    let stay: ReturnType<typeof setTimeout> | undefined;
    let isTold = false;
    const tell = (isInView: boolean) => {
      if (isInView !== isTold) setHasStayed((isTold = isInView));
    };
    const follow = ({ keys, isRushing }: VisibleRows) => {
      if (keys.has(key) && !isRushing) {
        stay ??= setTimeout(() => tell(true), STAY);
      } else {
        clearTimeout(stay);
        stay = undefined;
        if (!keys.has(key)) tell(false);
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
