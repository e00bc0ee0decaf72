import { expect, it, vi } from 'vitest';
import type { TopProduct } from '../../catalog-data/last-viewed/last-viewed.schema';
import { getLabelSize, getSlides, LAST_SLIDER_CARD_DATA, placeCards } from './slider.model';

vi.mock('../../components/theme/style.constants', () => ({ DEVICE_WIDTH: 360, color: {} }));

it.each([
  [[7], [3]],
  [
    [7, 8, 9],
    [1, 2, 3],
  ],
  [
    [7, 8, 9, 10, 11, 12],
    [0, 1, 2, 3],
  ],
])('puts the products %j at the places %j, the first one in front', (ids, places) => {
  expect(placeCards(ids)).toEqual(places.map((place, position) => ({ place, id: ids[position] })));
});

it.each([
  [170, { width: 102, height: 51 }],
  [344, { width: 140, height: 70 }],
])('in a container with a width of %d, the label has the size %j', (room, size) => {
  expect(getLabelSize(room)).toEqual(size);
});

it('fills in the fields that best sellers lack, and adds a last slide that leads to the catalogue', () => {
  const product = { id: 7, seasonId: null, onlyZelvora: false } as TopProduct;

  expect(getSlides({ 7: product }, [7])).toEqual([
    {
      productId: 7,
      product: expect.objectContaining({ seasonId: 0, availability: 1, onlyZelvora: false, otherColors: [] }),
    },
    LAST_SLIDER_CARD_DATA,
  ]);
});
