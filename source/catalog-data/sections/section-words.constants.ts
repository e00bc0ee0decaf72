import type { Language } from '../../core/languages/locales.constants';

export type NatureSeason = 'summer' | 'allSeason' | 'demiSeason' | 'winter';

/**
 * The forms of a season's adjective: for plural section names, for neuter Ukrainian or feminine Russian ones, and for
 * all others.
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
