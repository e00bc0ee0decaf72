import { expect, it } from 'vitest';
import { sections } from '../../../test-support/test-sections';
import { getFavoritePages } from './favorite-pages';

const [TRAINERS, BOOTS, JACKETS, UNKNOWN] = [11, 13, 21, 999];

it.each([
  ['an empty page without favourites', [], TRAINERS, ['*all 0']],
  ['no section pages if all favourites are of one section', [TRAINERS, TRAINERS], null, ['*all 2']],
  ['all favourites if the chosen section is the only one left', [TRAINERS], TRAINERS, ['*all 1']],
  ['sections sorted by their newest favourite', [JACKETS, TRAINERS, JACKETS], null, ['*all 3', '21: 2', '11: 1']],
  ['the chosen section', [JACKETS, TRAINERS, BOOTS], BOOTS, ['all 3', '21: 1', '11: 1', '*13: 1']],
  ['the chosen section if the one before it has disappeared', [TRAINERS, BOOTS], BOOTS, ['all 2', '11: 1', '*13: 1']],
  ['all favourites if the chosen section has none any more', [JACKETS, TRAINERS], BOOTS, ['*all 2', '21: 1', '11: 1']],
  ['products of unknown sections only under "all"', [UNKNOWN, JACKETS, TRAINERS], null, ['*all 3', '21: 1', '11: 1']],
  ['no section pages for one known and one unknown section', [UNKNOWN, JACKETS], UNKNOWN, ['*all 2']],
])('shows %s', (_, sectionIds, chosen, expected) => {
  const favorites = Object.fromEntries(sectionIds.map((sectionId, id) => [id, { sectionId }]));
  const ids = sectionIds.map((_, id) => id);

  const { pages, findPlace } = getFavoritePages(favorites, ids, sections);
  const shown = pages[findPlace(chosen)];
  const told = pages.map(
    (page) => `${page === shown ? '*' : ''}${page.section ? `${page.section.id}:` : 'all'} ${page.ids.length}`,
  );
  expect(told).toEqual(expected);
});
