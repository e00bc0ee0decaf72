import { expect, it } from 'vitest';
import { getActiveFiltersCount, handleNextRouteParams } from './filters-changes.model';

const route = { sections: ['krosivki'], genders: 'genders-all', brands: ['murvento'], order: 'price' } as const;

it.each([
  [{ name: 'genders', value: 'female' }, { genders: ['female'] }],
  [{ name: 'brands', value: 'klyvar' }, { brands: ['murvento', 'klyvar'] }],
  [{ name: 'brands', value: 'murvento' }, {}],
  [{ name: 'brands', value: 'klyvar', checked: false }, {}],
  [{ name: 'brands', value: 'murvento', checked: false }, { brands: [] }],
  [{ name: 'order', value: 'price', checked: false }, { order: null }],
  [{ name: 'price_from', value: '100' }, { price_from: 100 }],
  [{ name: 'price_from', value: 0 }, {}],
  [{ name: 'token', value: 'x' }, {}],
])('applies the change %j to the selected filters', (change, expected) => {
  const { genders, ...others } = { ...route, sections: [...route.sections], brands: [...route.brands] };
  expect(handleNextRouteParams({ genders, ...others }, [change])).toEqual({ ...others, ...expected });
});

it('counts the selected values, but not genders and flags', () => {
  expect(getActiveFiltersCount({ genders: ['male'], brands: ['a', 'b'], price_from: 100, outlet: true })).toBe(3);
});
