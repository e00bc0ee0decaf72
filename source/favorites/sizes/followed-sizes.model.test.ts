import { expect, it } from 'vitest';
import { getSizeChanges } from './followed-sizes.model';

it.each([
  { favoriteSizes: ['42'], chosen: ['43'], removed: ['42'], added: ['43'] },
  { favoriteSizes: ['42', '43', '44'], chosen: ['45', '43', '41'], removed: ['42', '44'], added: ['45', '41'] },
  { favoriteSizes: ['42', '43'], chosen: ['43', '42'], removed: [], added: [] },
  { favoriteSizes: ['42', '43'], chosen: [], removed: ['42', '43'], added: [] },
  // Removing the empty string would remove the whole product from the favourites.
  { favoriteSizes: ['', '42'], chosen: [], removed: ['42'], added: [] },
  { favoriteSizes: [''], chosen: ['42'], removed: [], added: ['42'] },
  // The product is no longer a favourite: the customer has tapped its heart in the meantime.
  { favoriteSizes: undefined, chosen: ['42'], removed: [], added: ['42'] },
])('with the stored sizes $favoriteSizes, choosing $chosen removes $removed and adds $added', (example) => {
  const { favoriteSizes, chosen, removed, added } = example;
  const toWishes = (sizes: string[]) => sizes.map((size) => ({ id: 7, size }));
  expect(getSizeChanges(7, favoriteSizes, chosen)).toEqual({ removed: toWishes(removed), added: toWishes(added) });
});

it.each([[[]], [['']], [undefined]])(
  'returns null if no size is followed and none is chosen (stored sizes: %j)',
  (favoriteSizes) => {
    expect(getSizeChanges(7, favoriteSizes, [])).toBeNull();
  },
);
