/** The app's own code for a language. It is stored on the phone, sent to the server and used in the website's URLs. */
export type Language = 'ua' | 'ru';
/** The message catalogue's code for a language. */
export type CatalogueLocale = 'uk' | 'ru';

export const locales = {
  'ru-RU': { key: 'ru-RU', name: 'Русский', abbr: 'RU', path: 'ru', localeName: 'ru' },
  'uk-UA': { key: 'uk-UA', name: 'Українська', abbr: 'UA', path: 'ua', localeName: 'uk' },
} as const;

type LocaleTag = keyof typeof locales;

/** The storage key of the language that the customer has chosen. */
export const LANGUAGE_KEY = 'language';

export const languagesKeys: readonly Language[] = ['ru', 'ua'];
export const defaultLanguage: Language = 'ua';

export const languages: Record<Language, LocaleTag> = { ru: 'ru-RU', ua: 'uk-UA' };
export const languagesCatalogueAlias: Record<Language, CatalogueLocale> = { ru: 'ru', ua: 'uk' };
export const localeCatalogueAlias: Record<CatalogueLocale, Language> = { ru: 'ru', uk: 'ua' };

/** Checks a language that comes from outside, such as from the storage or a link. */
export const isLanguage = (value: unknown): value is Language => languagesKeys.some((key) => key === value);
