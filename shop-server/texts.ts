export type Language = 'ua' | 'ru';
export type Text = Record<Language, string>;

/** A record as the shop stores it: each of its strings may be stored in both languages. */
export type Kept<Value> = Value extends string
  ? string extends Value
    ? Value | Text
    : Value
  : Value extends object
    ? { [Key in keyof Value]: Kept<Value[Key]> }
    : Value;

/**
 * A placeholder in stored strings for the URL by which the shop was reached. The URLs of pictures and pages begin with
 * it.
 */
export const SITE = '{site}';

/** A text that is returned in both languages, so that both can be edited. */
export class BothLanguages implements Text {
  readonly ua: string;
  readonly ru: string;

  constructor({ ua, ru }: Text) {
    this.ua = ua;
    this.ru = ru;
  }
}

const isText = (value: object): value is Text =>
  !(value instanceof BothLanguages) && 'ua' in value && 'ru' in value && Object.keys(value).length === 2;

/** The record as the shop returns it: texts in one language, and complete URLs. */
export function toWire(value: unknown, language: Language, site: string): unknown {
  if (typeof value === 'string') return value.includes(SITE) ? value.replaceAll(SITE, site) : value;
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return value.map((item) => toWire(item, language, site));
  if (isText(value)) return toWire(value[language], language, site);
  const record: Record<string, unknown> = {};
  for (const key in value) record[key] = toWire(value[key as keyof typeof value], language, site);
  return record;
}

/** The same text in both languages. */
export const text = (ua: string, ru: string): Text => ({ ua, ru });
