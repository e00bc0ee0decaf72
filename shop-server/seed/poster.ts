import { posterPicture, type Good, type PosterFormat, type ProductColour, type ProductKind } from '../pictures/names';
import { SITE, text, type Text } from '../texts';

export const good = (kind: ProductKind, colour: ProductColour, brand: string, model: number): Good => ({
  kind,
  colour,
  brand,
  model,
});

/** For each language, the URL of a picture of the product with `words` written on it. */
export const poster = (format: PosterFormat, shown: Good, words = text('', '')): Text =>
  text(SITE + posterPicture(format, words.ua, shown), SITE + posterPicture(format, words.ru, shown));
