import { expect, it } from 'vitest';
import { sections } from '../../../test-support/test-sections';
import { getFavoritePages } from './favorite-pages';

const [TRAINERS, BOOTS, JACKETS, UNKNOWN] = [11, 13, 21, 999];

it.each([
  ['nothing', [], TRAINERS, ['*all 0']],
  ['goods of one section', [TRAINERS, TRAINERS], null, ['*all 2']],
  ['the only section, chosen while there were others', [TRAINERS], TRAINERS, ['*all 1']],
  ['sections in the order of their newest', [JACKETS, TRAINERS, JACKETS], null, ['*all 3', '21: 2', '11: 1']],
  ['the chosen section', [JACKETS, TRAINERS, BOOTS], BOOTS, ['all 3', '21: 1', '11: 1', '*13: 1']],
  ['the chosen section after an earlier one has gone', [TRAINERS, BOOTS], BOOTS, ['all 2', '11: 1', '*13: 1']],
  ['all, once the chosen section has gone', [JACKETS, TRAINERS], BOOTS, ['*all 2', '21: 1', '11: 1']],
  ['a product of an unknown section among all alone', [UNKNOWN, JACKETS, TRAINERS], null, ['*all 3', '21: 1', '11: 1']],
  ['no page for one known and one unknown section', [UNKNOWN, JACKETS], UNKNOWN, ['*all 2']],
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
