import type { FilterDictionaries, FilterSelection } from '../../catalog-data/filter/filter-selection.model';
import {
  GENDERS_ALL,
  listAll,
  listKinds,
  type FilterParams,
  type ListKind,
  type SlugKind,
} from '../../routing/filter-params.model';

type PriceBound = 'price_from' | 'price_to';

export const DEFAULT_FILTERS = Object.fromEntries(listKinds.map((kind) => [kind, []])) as unknown as FilterSelection;

export type FilterValue = number | string;

export type FilterChange = {
  name: ListKind | PriceBound;
  value?: FilterValue;
  /**
   * For a price bound, true sets it, and anything else removes it. For all other filters, true adds the value, false
   * removes it, and without `checked`, the value replaces all others of its kind.
   */
  checked?: boolean;
};

export type HandleFilterValue = (changes: FilterChange[]) => void;

const isListKind = (name: FilterChange['name']): name is ListKind => listKinds.some((kind) => kind === name);

function changeList(list: readonly FilterValue[], { value, checked }: FilterChange) {
  if (!value) return checked && value !== undefined ? [value] : [];
  if (checked === undefined) return [value];
  if (!checked) return list.filter((each) => each !== value);
  return list.includes(value) ? list : [...list, value];
}

/** Always returns a new selection. Lists without a change stay the same arrays. */
export function applyFilterChanges(selection: FilterSelection, changes: FilterChange[]): FilterSelection {
  const next = { ...selection };
  for (const change of changes) {
    const { name, value, checked } = change;
    if (isListKind(name)) Object.assign(next, { [name]: changeList(next[name] ?? [], change) });
    else if (checked) next[name] = Number(value);
    else delete next[name];
  }
  return next;
}

/** Returns the kind of the last value that was chosen or removed. */
export const getChangedKind = (changes: FilterChange[]) =>
  changes.filter(({ name, value }) => isListKind(name) && value).at(-1)?.name;

export const hasChoice = (selection: FilterSelection) =>
  listKinds.some(
    (kind) => selection[kind]?.length && !(kind === 'genders' && selection.genders.includes(GENDERS_ALL)),
  ) || Boolean(selection.price_from || selection.price_to);

const NAMED_BY_SLUG = listAll<SlugKind>()([
  'sections',
  'brands',
  'promotions',
  'seasons',
  'materials',
  'tags',
  'collections',
]);

/**
 * Returns the route params for a selection. Take care when you change their keys: the list's title depends on which
 * keys there are, and two lists count as the same only if their keys have the same sequence.
 */
export function transformSelectedFiltersToParams(selection: FilterSelection, dictionaries: FilterDictionaries) {
  const { colors, genders, sizes, price_from, price_to, order, outlet, newArrivals } = selection;
  const slugs = NAMED_BY_SLUG.filter((kind) => selection[kind]?.length).map(
    (kind) => [kind, selection[kind]!.flatMap((key) => dictionaries[kind]?.[key]?.unique ?? [])] as const,
  );
  const chosen: Record<Exclude<ListKind, SlugKind>, unknown> = { colors, genders, sizes };
  const others = Object.entries({ ...chosen, price_from, price_to, order, outlet, newArrivals });
  return Object.fromEntries([...slugs, ...others.filter(([, value]) => value !== undefined)]) as FilterParams;
}
