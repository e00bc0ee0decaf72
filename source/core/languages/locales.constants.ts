/** The app's own key of a language: kept on the phone, sent to the server, written in the site's links. */
export type Language = 'ua' | 'ru';
/** How the message catalogue names a language. */
export type CatalogueLocale = 'uk' | 'ru';

export const locales = {
  'ru-RU': { key: 'ru-RU', name: 'Русский', abbr: 'RU', path: 'ru', localeName: 'ru' },
  'uk-UA': { key: 'uk-UA', name: 'Українська', abbr: 'UA', path: 'ua', localeName: 'uk' },
} as const;

type LocaleTag = keyof typeof locales;

/** The phone keeps the customer's choice here. */
export const LANGUAGE_KEY = 'language';

export const languagesKeys: readonly Language[] = ['ru', 'ua'];
export const defaultLanguage: Language = 'ua';

export const languages: Record<Language, LocaleTag> = { ru: 'ru-RU', ua: 'uk-UA' };
export const languagesCatalogueAlias: Record<Language, CatalogueLocale> = { ru: 'ru', ua: 'uk' };
export const localeCatalogueAlias: Record<CatalogueLocale, Language> = { ru: 'ru', uk: 'ua' };

/** For a language that comes from outside: storage, a link. */
export const isLanguage = (value: unknown): value is Language => languagesKeys.some((key) => key === value);
