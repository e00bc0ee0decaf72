import { expect, it } from 'vitest';
import type { FilterParams } from '../../routing/filter-params.model';
import { getFiltersParamsUrl } from './filters-address.model';

const selection: FilterParams = {
  sizes: ['42', '43'],
  colors: ['red'],
  brands: ['murvento', 'klyvar'],
  sections: ['krosivki'],
  genders: ['male'],
  order: 'price',
};

it.each<[string, FilterParams, Parameters<typeof getFiltersParamsUrl>[2]]>([
  [
    '/ua/lvov/catalog/krosivki/male/brands-murvento,klyvar/colors-red/?order=price&sizes[]=42&sizes[]=43',
    selection,
    { city: 'lvov' },
  ],
  ['/ua/catalog/sections-all/genders-all/', {}, { city: 'kiev' }],
  ['/ua/catalog/sections-all/genders-all/', { sections: 'sections-all', genders: 'genders-all', brands: [] }, {}],
  ['/ua/search/sections-all/genders-all/?sq=%D1%97%D0%B6%D0%B0%20%26%20%3F', {}, { sq: 'їжа & ?' }],
  [
    '/ua/catalog/sections-all/genders-all/outlet/tags-bih/page-2/?newArrivals=true&nocache=',
    { outlet: true, newArrivals: true, tags: ['bih'], page: '2', price_from: 0 },
    { nocache: '' },
  ],
])('builds the URL $0', (address, next, current) => {
  expect(getFiltersParamsUrl(next, 'ua', current)).toBe(address);
});

it('builds a URL without a language', () => {
  expect(getFiltersParamsUrl({}, undefined, {})).toBe('/catalog/sections-all/genders-all/');
});
