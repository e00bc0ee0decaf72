import { expect, it } from 'vitest';
import type { FilterParams } from '../../routing/filter-params.model';
import { stringNormalizeParams } from './filter-query.model';

it.each<[FilterParams, string]>([
  [{ genders: 'genders-all', sections: 'sections-all' }, ''],
  [{ genders: ['genders-all'], sections: ['sections-all'] }, ''],
  [{ genders: ['male', 'genders-all'], sections: ['obuv', 'sections-all'] }, ''],
  [{ sections: [], colors: [], sq: undefined }, ''],
  [{ city: 'lvov', language: 'ua', page: '12' }, 'language=ua&page=12'],
  [{ price_from: null, price_to: '900' }, 'price_min=&price_max=900'],
  [{ outlet: true, newArrivals: true }, 'outlet=1&newArrivals=1'],
  [{ outlet: false }, 'outlet=false'],
  [{ genders: ['male', 'female'] }, 'genders%5B%5D=male&genders%5B%5D=female'],
  [{ sizes: ['40 2/3'], sq: 'a&b#c' }, 'sizes%5B%5D=40%202%2F3&sq=a%26b%23c'],
  [
    { sections: ['obuv'], genders: ['male'], brands: ['arvo'], price_from: 1000, order: 'price' },
    'brands%5B%5D=arvo&sections%5B%5D=obuv&genders%5B%5D=male&price_min=1000&orderBy=price',
  ],
])('converts the filter %j to the query "%s"', (filterParams, text) => {
  expect(stringNormalizeParams(filterParams)).toBe(text);
});

it("a query string overrides the filter's values, and a single size in it becomes a list", () => {
  expect(stringNormalizeParams({ sq: 'old', sizes: ['S'] }, '?sq=new%20one&sizes=M')).toBe(
    'sq=new%20one&sizes%5B%5D=M',
  );
});
