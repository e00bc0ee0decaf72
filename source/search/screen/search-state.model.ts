import { Product } from '../../catalog-data/products/product.model';
import type { ProductCard } from '../../catalog-data/products/product.schema';
import {
  calculateNumberOfSelectedFilters,
  DEFAULT_FILTER_PARAMS,
  type FilterParams,
} from '../../routing/filter-params.model';
import { MIN_SEARCH_QUERY } from '../search.constants';
import { isSearchEmpty, type MergedSearchResult } from '../store/search.model';

export const SEARCH_VISIBLE_STATUS = {
  history: 'history',
  autocomplete: 'autocomplete',
  noResults: 'noResults',
  results: 'results',
} as const;
export type SearchStatus = keyof typeof SEARCH_VISIBLE_STATUS;

/** What is searched for, and within which filters. */
type Selection = FilterParams & { sq: string };

/** One round of requests. Only a request for more names its number of goods. */
export type Run = { selection: Selection; limit?: number };

export type SearchState = {
  status: SearchStatus;
  /** The text in the input. */
  query: string;
  /** The route's, as it was last read or written. */
  filterParams: FilterParams;
  /** The last answer that found something, or whose filters left nothing, and what it answers. */
  searchDataRes: MergedSearchResult | null;
  heldSelection: Selection | null;
  /** The pause after a letter or a new order is not over yet. */
  isPausing: boolean;
  /** The only run whose answer counts. */
  run: Run | null;
  /** Stands in the place of what was searched for until another try has brought it, or the text changes. */
  failure: { selection: Selection; error: Error } | null;
  /** The text has been submitted and not touched since: if it finds one product, that opens. */
  opensOnlyProduct: boolean;
  /** The submitted text that has opened its product already. */
  openedFor: string | null;
};

export type SearchEvent =
  | { type: 'typed'; text: string }
  | { type: 'paused' }
  | { type: 'submitted' }
  | { type: 'cleared' }
  | { type: 'tipTapped'; text: string }
  | { type: 'historyTapped'; text: string }
  | { type: 'searchLinkTapped'; filterParams: FilterParams }
  | { type: 'routeChanged'; filterParams: FilterParams }
  | { type: 'moreWanted'; limit: number }
  | { type: 'answered'; run: Run; result: MergedSearchResult }
  | { type: 'failed'; run: Run; error: Error }
  | { type: 'retried' }
  | { type: 'closed' };

export type SearchEffect =
  | { type: 'startPause' }
  | { type: 'search'; run: Run }
  | { type: 'writeRoute'; filterParams: FilterParams }
  | { type: 'remember'; text: string }
  | { type: 'closeKeyboard' }
  | { type: 'hintTooShort' }
  | { type: 'reportFound'; text: string }
  | { type: 'reportFailure'; error: Error }
  | { type: 'logFailure'; error: Error }
  | { type: 'openProduct'; product: ProductCard };

type Step = [state: SearchState, ...effects: SearchEffect[]];

/** The route comes as the first event. */
export const INITIAL_SEARCH_STATE: SearchState = {
  status: 'history',
  query: '',
  filterParams: {},
  searchDataRes: null,
  heldSelection: null,
  isPausing: false,
  run: null,
  failure: null,
  opensOnlyProduct: false,
  openedFor: null,
};

/** A search runs. One for more does not count, unless all the goods so far are sold out and give nothing to show. */
export const isProgress = ({ run, searchDataRes }: SearchState) =>
  run !== null && (run.limit === undefined || !searchDataRes?.responseSearchProducts.some(Product.isProductAvailable));

export const areResultsShown = (state: SearchState) =>
  state.status === 'results' && state.searchDataRes !== null && !isProgress(state) && !state.failure;

/** All that happens on the search screen: the next state, and what is to be done about it. */
export function transition(state: SearchState, event: SearchEvent): Step {
  switch (event.type) {
    case 'typed':
      if (event.text === state.query) return [state];
      // An empty field has no cross.
      if (!event.text) return [clear(state)];
      if (!isLongEnough(event.text)) return [{ ...retire(state), query: event.text }];
      return [{ ...retire(state), query: event.text, status: 'autocomplete', isPausing: true }, { type: 'startPause' }];

    case 'paused': {
      const text = getSearchedText(state);
      return state.isPausing && text ? startRun(state, { selection: select(state, text) }) : [state];
    }

    case 'cleared':
      return [clear(state)];

    case 'submitted': {
      const { query, filterParams } = state;
      const isNew = isLongEnough(query) && query !== filterParams.sq;
      return chain(writeRoute(state, isNew ? { ...DEFAULT_FILTER_PARAMS, sq: query } : filterParams), submit);
    }

    case 'tipTapped':
      return chain(
        [{ ...state, query: event.text, status: 'results' }, { type: 'remember', text: event.text }, CLOSE_KEYBOARD],
        showResults,
      );

    case 'historyTapped':
      return chain(writeRoute({ ...state, query: event.text }, { ...state.filterParams, sq: event.text }), submit);

    case 'searchLinkTapped': {
      const { sq } = event.filterParams;
      return chain(writeRoute({ ...state, query: sq || state.query }, event.filterParams), sq ? submit : searchAgain);
    }

    case 'routeChanged': {
      const { filterParams } = event;
      // What the screen has written comes back to it.
      if (isSame(filterParams, state.filterParams)) return [state];
      const { sq } = filterParams;
      const next = { ...state, filterParams };
      return sq && sq !== state.filterParams.sq ? submit({ ...next, query: sq }) : searchAgain(next);
    }

    case 'moreWanted':
      if (!state.heldSelection || !areResultsShown(state) || state.isPausing) return [state];
      return startRun(state, { selection: state.heldSelection, limit: event.limit });

    case 'answered':
      if (event.run !== state.run) return [state];
      return takeAnswer({ ...state, run: null, failure: null }, event.run, event.result);

    case 'failed': {
      const { run, error } = event;
      if (run !== state.run) return [state];
      const next = { ...state, run: null };
      // The goods that are there stay.
      if (!isProgress(state)) return [next, { type: 'reportFailure', error }];
      return [
        { ...next, failure: { selection: run.selection, error } },
        { type: 'logFailure', error },
      ];
    }

    case 'retried':
      return state.failure ? startRun(state, { selection: state.failure.selection }) : [state];

    case 'closed':
      return [retire(state)];
  }
}

const CLOSE_KEYBOARD = { type: 'closeKeyboard' } as const;

const isLongEnough = (text: string) => text.length >= MIN_SEARCH_QUERY;
const isSame = (one: FilterParams | null, other: FilterParams) => JSON.stringify(one) === JSON.stringify(other);
const select = ({ filterParams, query }: SearchState, sq = query): Selection => ({ ...filterParams, sq });

function chain([state, ...effects]: Step, next: (state: SearchState) => Step): Step {
  const [nextState, ...nextEffects] = next(state);
  return [nextState, ...effects, ...nextEffects];
}

const writeRoute = (state: SearchState, filterParams: FilterParams): Step =>
  isSame(filterParams, state.filterParams)
    ? [state]
    : [
        { ...state, filterParams },
        { type: 'writeRoute', filterParams },
      ];

function startRun(state: SearchState, run: Run): Step {
  const isRetry = state.failure && isSame(state.failure.selection, run.selection);
  return [
    { ...state, run, isPausing: false, failure: isRetry ? state.failure : null },
    { type: 'search', run },
  ];
}

/** Nothing that was asked for until now may still show or open anything. */
function retire(state: SearchState): SearchState {
  const isAwaited = state.status === 'results' && (isProgress(state) || state.isPausing);
  return {
    ...state,
    // What was waited for will not come, and what is held belongs to an earlier search.
    status: isAwaited || state.failure ? 'history' : state.status,
    run: null,
    failure: null,
    isPausing: false,
    opensOnlyProduct: false,
  };
}

/** Found goods stay under the emptied input; all else gives way to the history. */
function clear(state: SearchState): SearchState {
  const next = retire(state);
  const hasGoods = areResultsShown(next) && next.searchDataRes?.responseSearchProducts.length !== 0;
  return { ...next, query: '', status: hasGoods ? 'results' : 'history' };
}

function submit(state: SearchState): Step {
  const { query } = state;
  const status = state.status === 'noResults' ? 'noResults' : 'results';
  // He is about to type on.
  if (!isLongEnough(query)) return [{ ...state, status }, { type: 'hintTooShort' }];

  const hasOpened = query === state.openedFor;
  const next: SearchState = { ...state, status, opensOnlyProduct: !hasOpened, openedFor: hasOpened ? query : null };
  return chain([next, { type: 'remember', text: query }, CLOSE_KEYBOARD], showResults);
}

/** Asks for the text in the input, unless just that is under way or held. */
function showResults(state: SearchState): Step {
  const selection = select(state);
  const { run, searchDataRes, heldSelection, status, failure } = state;
  if (run && isSame(run.selection, selection)) return [state];
  if (!searchDataRes || !isSame(heldSelection, selection) || status === 'noResults' || failure) {
    return startRun(state, { selection });
  }
  return showFound({ ...state, run: null, isPausing: false }, searchDataRes);
}

/** Goods that stand under an emptied input still follow a new order. */
function getSearchedText({ query, status, heldSelection }: SearchState) {
  if (isLongEnough(query)) return query;
  return status === 'results' ? heldSelection?.sq : undefined;
}

/** After a pause, in which the sheet of the orders closes: the search takes the grid away, and the sheet with it. */
const searchAgain = (state: SearchState): Step =>
  getSearchedText(state) ? [{ ...state, isPausing: true }, { type: 'startPause' }] : [state];

function takeAnswer(state: SearchState, { selection, limit }: Run, result: MergedSearchResult): Step {
  const holding = { ...state, searchDataRes: result, heldSelection: selection };
  if (limit !== undefined) return [holding];
  if (isSearchEmpty(result) && !isFiltered(selection)) return [{ ...state, status: 'noResults' }];
  return chain([holding, { type: 'reportFound', text: selection.sq }], (next) => showFound(next, result));
}

const isFiltered = (selection: Selection | null) => calculateNumberOfSelectedFilters(selection) > 0;

function showFound(state: SearchState, result: MergedSearchResult): Step {
  const { responseSearchProducts, searchQuery } = result;
  const [product, another] = responseSearchProducts;
  if (!product) {
    const isTyping = state.status === 'autocomplete' && !isSearchEmpty(result);
    // Filters may leave nothing. Their bar stays then, so that the choice can be taken back.
    const status = isFiltered(state.heldSelection) && !isTyping ? 'results' : 'autocomplete';
    return [{ ...state, status, opensOnlyProduct: false }];
  }

  const isSubmitted = searchQuery === state.filterParams.sq;
  const next = { ...state, opensOnlyProduct: false };
  if (state.status === 'noResults') next.status = isSubmitted ? 'results' : 'autocomplete';
  if (another || !isSubmitted || !state.opensOnlyProduct) return [next];
  return [
    { ...next, openedFor: searchQuery },
    { type: 'openProduct', product },
  ];
}
