import {
  isAborted,
  NetworkError,
  PermissionError,
  unknownToError,
  type ExtendedErrorClass,
} from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { waitAtMost } from '../../core/patience';
import { createLostConnection, PATIENCE } from '../../core/requests/answer-in-time';
import { outliveLoss } from '../../core/requests/outlive-loss';
import { outliveSession } from '../../core/requests/outlive-session';
import { makeStore } from '../../core/stores/store';
import type { ToasterContext } from '../../core/toaster/toaster.provider';

/** All that the catalogue and its filters are made of, by the operations that bring it. */
export const REFERENCE_LOADS = [
  'getSettings',
  'getCities',
  'getBrands',
  'getSections',
  'getProductsTypes',
  'getManualSizes',
  'getPromotions',
  'getCollections',
  'getTopProducts',
  'getFeaturesData',
  'getSeasons',
  'getMaterials',
  'getTags',
  'getProductsColors',
] as const;
export type ReferenceLoad = (typeof REFERENCE_LOADS)[number];

const forFilters: readonly ReferenceLoad[] = ['getSeasons', 'getMaterials', 'getTags', 'getProductsColors'];
/** Without these the customer learns the reason as well. */
const toldOf: readonly ReferenceLoad[] = ['getManualSizes', 'getPromotions'];

export type LoadState = {
  isLoaded: boolean;
  isLoading: boolean;
  /** Why it has not come so far. It stays while the next try is under way. */
  error: ExtendedErrorClass | null;
};

export type ReferenceContext = {
  states: Record<ReferenceLoad, LoadState>;
  /** Begins those of the loads that have not come and are not on their way. Ends with them, and never fails. */
  load: (names?: readonly ReferenceLoad[]) => Promise<void>;
};

export type ReferenceOperations = Record<ReferenceLoad, () => Promise<unknown>>;

export const createReferenceStore = (
  operations: ReferenceOperations,
  { bug, fatal }: Pick<ToasterContext, 'bug' | 'fatal'>,
) =>
  makeStore<ReferenceContext, null>(null, ({ getState, setState }) => {
    const change = (name: ReferenceLoad, parts: Partial<LoadState>) =>
      setState(({ states }) => ({ states: { ...states, [name]: { ...states[name], ...parts } } }));

    /** Tells whether it matters: another try may have brought the data meanwhile. */
    function fail(name: ReferenceLoad, error: ExtendedErrorClass) {
      if (getState().states[name].isLoaded) return false;
      change(name, { isLoading: false, error });
      logger.error(error.addScope(`${forFilters.includes(name) ? 'getFilterData' : 'getData'} [navigation]`));
      return true;
    }

    async function begin(name: ReferenceLoad) {
      change(name, { isLoading: true });
      let isLate = false;
      const end = outliveSession(() => outliveLoss(operations[name])).then(
        () => change(name, { isLoaded: true, isLoading: false, error: null }),
        (cause) => {
          const error = unknownToError(cause);
          const isRefused = !isAborted(error) && !(error instanceof NetworkError);
          if (isLate && !isRefused) return; // told already, and the next try may be under way
          if (!fail(name, isAborted(error) ? createLostConnection() : error)) return;
          // Not even a guest may have it, or nobody waited for it: no reason to take away what is open.
          if (error instanceof PermissionError || isAborted(error)) return;
          fatal(error);
          if (isRefused && toldOf.includes(name)) bug(error);
        },
      );
      isLate = !(await waitAtMost(PATIENCE, end));
      if (isLate) fail(name, createLostConnection());
    }

    const state: LoadState = { isLoaded: false, isLoading: false, error: null };
    return {
      states: Object.fromEntries(REFERENCE_LOADS.map((name) => [name, state])) as ReferenceContext['states'],
      async load(names = REFERENCE_LOADS) {
        const { states } = getState();
        await Promise.all(names.filter((name) => !states[name].isLoaded && !states[name].isLoading).map(begin));
      },
    };
  });
