import { expect, it } from 'vitest';
import { findActivePage, getBrandColumns, getRestingPlaces } from './brand-pages.model';

it.each([
  [0, []],
  [1, [0]],
  [8, [0]],
  [10, [0, 1]],
  [12, [0, 2]],
  [16, [0, 4]],
  [18, [0, 3, 5]],
  [26, [0, 4, 8, 9]],
  [34, [0, 4, 8, 12, 13]],
])('with %d brands, the slider stops at the columns %j, and each page highlights its own dot', (count, places) => {
  const columns = getBrandColumns(Array.from({ length: count }, (_, id) => id));
  expect(getRestingPlaces(columns.length)).toEqual(places);
  expect(places.map((place) => findActivePage(places, place))).toEqual(places.map((_, page) => page));
});

it('highlights the dot of the nearest page while the brand slider is moving', () => {
  expect([0.4, 0.6, 8.4, 8.6, 20].map((position) => findActivePage([0, 1, 8, 9], position))).toEqual([0, 1, 2, 3, 3]);
});
