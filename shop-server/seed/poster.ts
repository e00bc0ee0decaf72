import { posterPicture, type Good, type PosterFormat, type ProductColour, type ProductKind } from '../pictures/names';
import { SITE, text, type Text } from '../texts';

export const good = (kind: ProductKind, colour: ProductColour, brand: string, model: number): Good => ({
  kind,
  colour,
  brand,
  model,
});

/** The address of a picture of the good, with its words in each language. */
export const poster = (format: PosterFormat, shown: Good, words = text('', '')): Text =>
  text(SITE + posterPicture(format, words.ua, shown), SITE + posterPicture(format, words.ru, shown));
