import type { Language } from '../../core/languages/locales.constants';

export type NatureSeason = 'summer' | 'allSeason' | 'demiSeason' | 'winter';

/**
 * The forms of a season's adjective, which has to agree with the section's name. `singular` is the neuter form in
 * Ukrainian, but the feminine form in Russian. `other` is for names that are neither plural nor of that gender.
 */
type SeasonWords = { plural: string; singular: string; other: string };

export const natureSeasonWords: Record<NatureSeason, Record<Language, SeasonWords>> = {
  summer: {
    ua: { plural: 'Літні', singular: 'Літнє', other: 'Літній' },
    ru: { plural: 'Летние', singular: 'Летняя', other: 'Летние' },
  },
  allSeason: {
    ua: { plural: 'Всесезонні', singular: 'Всесезонне', other: 'Всесезонний' },
    ru: { plural: 'Всесезонные', singular: 'Всесезонная', other: 'Всесезонные' },
  },
  demiSeason: {
    ua: { plural: 'Демісезонні', singular: 'Демісезонне', other: 'Демісезонний' },
    ru: { plural: 'Демисезонные', singular: 'Демисезонная', other: 'Демисезонные' },
  },
  winter: {
    ua: { plural: 'Зимові', singular: 'Зимнє', other: 'Зимовий' },
    ru: { plural: 'Зимние', singular: 'Зимняя', other: 'Зимние' },
  },
};
