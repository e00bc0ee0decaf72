import type { I18n } from '@lingui/core';
import { extractSectionByName } from '../../components/text/text.helpers';
import type { Language } from '../../core/languages/locales.constants';
import { GRADIENTS, SWATCHES } from './swatches.constants';

type NounClass = 'plural' | 'woman' | 'male' | 'middle';

// Tried in this order. The "і" is the Ukrainian letter.
const NOUN_CLASSES: [NounClass, Record<Language, RegExp>][] = [
  ['plural', { ua: /.([іиы]|ца|ло|ые)$/, ru: /.([іиы]|ца|ло|ые)$/ }],
  ['woman', { ua: /.[аь]$/, ru: /.[ьяа]$/ }],
  ['male', { ua: /.[^аоэиуыеёюяі]$/, ru: /.[^аоэиуыеёюяі]$/ }],
  ['middle', { ua: /.я$/, ru: /.[ое]$/ }],
];

/** Replacements for the masculine ending that a colour has in the dictionary. */
const ENDINGS: Record<NounClass, Record<Language, Record<string, string>>> = {
  plural: { ua: { ий: 'і', ій: 'і' }, ru: { ый: 'ые', ой: 'ые', ий: 'ие' } },
  woman: { ua: { ий: 'а', ій: 'я' }, ru: { ый: 'ая', ой: 'ая' } },
  middle: { ua: { ий: 'е', ій: 'є' }, ru: { ый: 'ое', ой: 'ое' } },
  male: { ua: {}, ru: {} },
};

/** Makes the colour agree with the first word of `sourceWords`: "сірі" for "кросівки". */
function getDeclinatedColor(sourceWords: string, colorName: string, language: Language) {
  const noun = sourceWords.split(' ')[0]!.replaceAll(',', '');
  const [nounClass] = NOUN_CLASSES.find(([, tests]) => tests[language].test(noun)) ?? [];
  const ending = nounClass && ENDINGS[nounClass][language][colorName.slice(-2)];
  return ending ? colorName.slice(0, -2) + ending : colorName;
}

const plainSwatches = Object.entries(SWATCHES).flatMap(([value, slugs]) => slugs.map((slug) => [slug, value] as const));
const gradients = Object.entries(GRADIENTS).flatMap(([key, { slugs, stops }]) =>
  slugs.map((slug) => ({ slug, key: key as keyof typeof GRADIENTS, stops })),
);

export const Color = {
  getDeclinatedColor,
  /** Maps each slug to a plain colour or to the CSS text of a gradient. Each gradient also has a picture. */
  colorsStyle: (): Partial<Record<string, string>> =>
    Object.fromEntries([
      ...plainSwatches,
      ...gradients.map(({ slug, stops }) => [slug, `linear-gradient(135deg, ${stops})`]),
    ]),
  /** Maps each gradient's slug to the name of its picture. */
  colorsGradients: (): Partial<Record<string, keyof typeof GRADIENTS>> => ({
    ...Object.fromEntries(gradients.map(({ slug, key }) => [slug, key])),
    bronzovoy: 'bronze',
  }),

  // Nobody calls these yet.
  getSourceWord: (text: string, isLastWord = false) => (isLastWord ? extractSectionByName(text) : text),
  colorsNames: (i18n: I18n) => ({
    black: i18n._('diAmdC'), // Чорний
    lightgray: i18n._('1CAXhy'), // Сірий
    white: i18n._('cryKZo'), // Білий
    lightskyblue: i18n._('pqK0sz'), // Блакитний
    orange: i18n._('f9kIfC'), // Рудий
    blue: i18n._('bQ4JEF'), // Синій
  }),
};
