import { allFilterParams, GENDERS_ALL, SECTIONS_ALL, type FilterParams } from '../../routing/filter-params.model';

type Value = string | number | boolean;
type Change = { name: string; value: Value | null | undefined; checked?: boolean };
type Selection = Record<string, unknown>;

const toggle = (held: unknown, value: Value, checked: boolean) => {
  if (!checked) return Array.isArray(held) ? held.filter((each) => each !== value) : null;
  const values: unknown[] = Array.isArray(held) ? held : [];
  return values.includes(value) ? values : [...values, value];
};

/** The selection after the customer has set and cleared some of its filters. */
export function handleNextRouteParams(routeParams: FilterParams, changes: Change[]): Selection {
  const next: Selection = { ...routeParams };
  if (!routeParams.sections || routeParams.sections.includes(SECTIONS_ALL)) delete next.sections;
  if (!routeParams.genders || [routeParams.genders].flat().some((gender) => gender === GENDERS_ALL))
    delete next.genders;

  for (const { name, value, checked = true } of changes) {
    if (!value || !allFilterParams.has(name)) continue;
    if (checked && name === 'order') next.order = value;
    else if (checked && name === 'genders') next.genders = [value];
    else if (checked && name.startsWith('price_')) next[name] = Number(value);
    else next[name] = toggle(next[name], value, checked);
  }
  return next;
}

/** The number of selected values, without genders, the sorting and flags such as `outlet`. */
export const getActiveFiltersCount = (selection: FilterParams) =>
  Object.entries(selection).reduce((count, [kind, value]) => {
    if (Array.isArray(value)) return kind === 'genders' ? count : count + value.length;
    return typeof value === 'number' ? count + 1 : count;
  }, 0);
