import { expect, it } from 'vitest';
import { joinSeasons } from './seasons.model';

it.each([
  [['summer'], 'Осінь 2025', 'ua', 'Літо, Осінь 2025'],
  [['summer'], 'Осень 2025', 'ru', 'Лето, Осень 2025'],
  [[], 'Осінь 2025', 'ua', 'Осінь 2025'],
  [['summer', 'winter'], null, 'ua', 'Літо, Зима'],
  [['summer', 'monsoon', 'toString'], null, 'ua', 'Літо'],
  [[], null, 'ua', ''],
] as const)('joins %j and %s in "%s" to "%s"', (natureSeasons, season, language, expected) => {
  expect(joinSeasons([...natureSeasons], season, language)).toBe(expected);
});
