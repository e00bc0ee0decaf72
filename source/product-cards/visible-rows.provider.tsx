import { createContext, use, useEffect } from 'react';
import { createStore, type StoreApi } from 'zustand';
import { useStateFor } from '../components/use-state-for';

export type VisibleRows = {
  /** Of a list's rows that are on the screen; a card's key is its product's id. */
  keys: ReadonlySet<number | string>;
  /** The list moves too fast for any of them to be looked at. */
  isRushing: boolean;
};

export const createVisibleRows = () => createStore<VisibleRows>(() => ({ keys: new Set(), isRushing: false }));

const visibleRowsContext = createContext<StoreApi<VisibleRows> | null>(null);
visibleRowsContext.displayName = 'visibleRowsContext';

/** Stands around a list that reports with `rows.setState`. */
export const VisibleRowsProvider = visibleRowsContext.Provider;

/** A row that leaves sooner is only flung past. */
const STAY = 400;

/**
 * Whether the row has stayed on the screen long enough to be looked at; where no list reports, always.
 * Rows that fly by are not drawn again and load nothing but their first picture.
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
