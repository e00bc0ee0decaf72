import { Keyboard } from 'react-native';
import { LOG_VIEW_SEARCH_RESULTS } from '../../analytics/analytics-events.constants';
import { sendAnalyticsEvent } from '../../analytics/use-mobile-analitics';
import { stringNormalizeParams } from '../../catalog-data/filter/filter-query.model';
import type { ProductCard } from '../../catalog-data/products/product.schema';
import { INIT_PRODUCTS_LIMIT } from '../../catalog/list/use-load-more-products';
import type { SingleToast } from '../../components/toasts/use-screen-toasts';
import { unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { i18n } from '../../core/languages/messages';
import { makeStore } from '../../core/stores/store';
import type { FilterParams } from '../../routing/filter-params.model';
import type { Dictionaries } from '../store/search.model';
import type { SearchContextValue } from '../store/search.provider';
import {
  INITIAL_SEARCH_STATE,
  transition,
  type Run,
  type SearchEffect,
  type SearchEvent,
  type SearchState,
} from './search-state.model';

/** Whoever types faster than this gets one search, for the whole word. */
const TYPING_PAUSE = 300;

type Surroundings = Pick<SearchContextValue, 'search' | 'addSearchQuery'> &
  Pick<SingleToast, 'bug' | 'warning' | 'takeBack'> & {
    getDictionaries: () => Dictionaries;
    writeRoute: (filterParams: FilterParams) => void;
    isInFront: () => boolean;
    openProduct: (product: ProductCard) => void;
  };

export type SearchData = Pick<Surroundings, 'isInFront'> & {
  state: SearchState;
  /** Resolves when all effects of the event have ended, including a search. Never rejects. */
  report: (event: SearchEvent) => Promise<void>;
};

/** The store of one search screen. `transition` decides on the effects of each event, and this store performs them. */
export const createSearchDataStore = (around: Surroundings) =>
  makeStore<SearchData, null>(null, ({ getState, setState }) => {
    let pause: ReturnType<typeof setTimeout> | undefined;
    let asked: { run: Run; controller: AbortController } | undefined;

    async function report(event: SearchEvent) {
      const before = getState().state;
      const [state, ...effects] = transition(before, event);
      if (!state.isPausing) clearTimeout(pause);
      setState({ state });
      // Removes the toast, because it covers the input.
      if (state.query !== before.query) around.takeBack();
      // The result of the previous run is no longer needed.
      if (asked && asked.run !== state.run) asked.controller.abort();
      await Promise.all(effects.map(perform));
    }

    function search(run: Run) {
      const { selection, limit = INIT_PRODUCTS_LIMIT } = run;
      const { brands, sections } = around.getDictionaries();
      const query = stringNormalizeParams(selection);
      const controller = new AbortController();
      asked = { run, controller };
      return around.search(selection.sq, query, 1, 1, brands, sections, limit, controller.signal).then(
        (result) => report({ type: 'answered', run, result }),
        (error: unknown) => report({ type: 'failed', run, error: unknownToError(error) }),
      );
    }

    function perform(effect: SearchEffect) {
      switch (effect.type) {
        case 'startPause':
          clearTimeout(pause);
          pause = setTimeout(() => void report({ type: 'paused' }), TYPING_PAUSE);
          return;
        case 'search':
          return search(effect.run);
        case 'writeRoute':
          return around.writeRoute(effect.filterParams);
        case 'remember':
          return around.addSearchQuery(effect.text);
        case 'closeKeyboard':
          return Keyboard.dismiss();
        case 'hintTooShort':
          return around.warning(i18n._('XQwiJ6')); // Мінімум 3 символи
        case 'reportFound':
          return void sendAnalyticsEvent(LOG_VIEW_SEARCH_RESULTS, { search_term: effect.text });
        case 'reportFailure':
          return around.bug(effect.error);
        case 'logFailure':
          return logger.error(effect.error);
        case 'openProduct':
          if (around.isInFront()) around.openProduct(effect.product);
      }
    }

    return { state: INITIAL_SEARCH_STATE, report, isInFront: around.isInFront };
  });
