import type { Language } from '../languages/locales.constants';

/** A form of the adjective "men's", "women's" or "children's", for nouns with one of these endings. */
type GenderWord = {
  endings: string[];
  word: string;
  accusative?: string;
  /** Also used for a name that joins two nouns with "and". */
  isPlural?: true;
};

// The first row with a matching ending is used, so the sequence of the rows matters. The lists for men, women and
// children differ in places, and the names of products and sections were written with these differences in mind. Don't
// correct a row only because it looks wrong.
export const genderWords: Record<Language, Record<'male' | 'female' | 'child', GenderWord[]>> = {
  ru: {
    male: [
      { endings: ['и', 'ы', 'ые', 'тья', 'ца'], word: 'Мужские', isPlural: true },
      { endings: ['а'], word: 'Мужская' },
      { endings: ['ь'], word: 'Мужская', accusative: 'Мужскую' },
      { endings: ['е', 'о'], word: 'Мужское' },
      { endings: ['ов'], word: 'Мужских' },
      { endings: ['у'], word: 'Мужскую' },
      { endings: ['к', 'ч', 'ь', 'ф', 'р', 'с', 'т', 'п', 'м'], word: 'Мужской' },
    ],
    female: [
      { endings: ['и', 'ы', 'ые', 'тья', 'ца'], word: 'Женские', isPlural: true },
      { endings: ['а'], word: 'Женская' },
      { endings: ['ь'], word: 'Женская', accusative: 'Женскую' },
      { endings: ['е', 'о'], word: 'Женское' },
      { endings: ['ов'], word: 'Женских' },
      { endings: ['у'], word: 'Женскую' },
      { endings: ['к', 'ч', 'ь', 'ф', 'р', 'с', 'т', 'п', 'м'], word: 'Женский' },
    ],
    child: [
      { endings: ['а'], word: 'Детская' },
      { endings: ['и', 'ы', 'ые', 'тья'], word: 'Детские', isPlural: true },
      { endings: ['ь'], word: 'Детская', accusative: 'Детскую' },
      { endings: ['е', 'о'], word: 'Детское' },
      { endings: ['ов'], word: 'Детских' },
      { endings: ['у'], word: 'Детскую' },
      { endings: ['к', 'ч', 'ь', 'ф', 'р', 'с', 'т', 'п', 'м'], word: 'Детский' },
    ],
  },
  ua: {
    male: [
      { endings: ['о', 'тя'], word: 'Чоловіче' },
      { endings: ['и', 'і'], word: 'Чоловічі', isPlural: true },
      { endings: ['а', 'я'], word: 'Чоловіча' },
      { endings: ['г', 'к', 'ь', 'ч', 'ф', 'р', 'с', 'т', 'п', 'м'], word: 'Чоловічий' },
      { endings: ['ів'], word: 'Чоловічих' },
    ],
    female: [
      { endings: ['о', 'уття'], word: 'Жіноче' },
      { endings: ['и', 'і', 'тя'], word: 'Жіночі', isPlural: true },
      { endings: ['а', 'я'], word: 'Жіноча' },
      { endings: ['г', 'к', 'ь', 'ч', 'ф', 'р', 'с', 'т', 'п', 'м'], word: 'Жіночий' },
      { endings: ['ів'], word: 'Жіночих' },
    ],
    child: [
      { endings: ['о', 'уття'], word: 'Дитяче' },
      { endings: ['и', 'і', 'тя'], word: 'Дитячі', isPlural: true },
      { endings: ['а', 'я'], word: 'Дитяча' },
      { endings: ['г', 'к', 'ь', 'ч', 'ф', 'р', 'с', 'т', 'п', 'м'], word: 'Дитячий' },
      { endings: ['ів'], word: 'Дитячих' },
    ],
  },
};
