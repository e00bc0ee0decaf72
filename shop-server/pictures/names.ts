// The path of a picture says what it shows. This file builds the paths for the seed, and also reads them for the code
// that draws the pictures. So both use the same names.
//
//   /img/products/<kind>-<colour>-<brand>-<model>-<view>.jpg   krosivki-temno-siniy-murvento-17-2.jpg
//   /img/products/<kind>-<colour>-<brand>-<model>-f<frame>.jpg   frame 0 to 23 of the 360° view
//   /img/brands/<brand>.png
//   /img/<format>/<text>/<kind>-<colour>-<brand>-<model>-<view>.jpg   banner, tile or promotion; text as in a URL
//
// Any other path names no picture.

// The slugs of the sections that contain products.
export const productKinds = [
  'krosivki-trejl',
  'krosivki',
  'cherevyky',
  'sandali',
  'zal',
  'kurtky',
  'futbolky',
  'bih',
  'termo',
  'hudi',
  'ryukzaky',
  'shapky',
  'myachi',
  'shkarpetky',
] as const;
export type ProductKind = (typeof productKinds)[number];

export const productColours = [
  'white',
  'black',
  'blue',
  'red',
  'lightgray',
  'lightskyblue',
  'forestgreen',
  'temno-siniy',
  'bordoviy',
  'zolotiy',
  'sribniy',
  'riznokoloroviy',
] as const;
export type ProductColour = (typeof productColours)[number];

const VIEWS_COUNT = 6;
export const FRAMES_COUNT = 24;

// "banner" fills a phone's screen, "promotion" is a wide picture, "tile" is for the tiles of the home screen, which
// have several formats.
const posterFormats = ['banner', 'promotion', 'tile'] as const;
export type PosterFormat = (typeof posterFormats)[number];

/** A product to be drawn. `model` is any whole number, and decides panels, soles and prints. */
export type Good = { kind: ProductKind; colour: ProductColour; brand: string; model: number };
/**
 * A picture of a product: either a `view` from 0 (the main picture) to 5 (a detail), or a `frame` of the 360° view from
 * 0 to 23, each turned 15 degrees further.
 */
export type Product = Good & ({ view: number; frame?: undefined } | { frame: number; view?: undefined });

export type Picture =
  | { type: 'product'; product: Product }
  | { type: 'logo'; brand: string }
  | { type: 'poster'; format: PosterFormat; text: string; product: Product };

const productName = ({ kind, colour, brand, model, view, frame }: Product) =>
  `${kind}-${colour}-${brand}-${model}-${view ?? `f${frame}`}`;

const productPath = (product: Product) => `/img/products/${productName(product)}.jpg`;

/** The pictures of a product card and page, main one first. */
export const productPictures = (good: Good, count = VIEWS_COUNT) =>
  Array.from({ length: count }, (_, view) => productPath({ ...good, view }));

/** The 24 frames of the 360° view. */
export const framePictures = (good: Good) =>
  Array.from({ length: FRAMES_COUNT }, (_, frame) => productPath({ ...good, frame }));

export const brandPicture = (brand: string) => `/img/brands/${brand}.png`;

/** The first line of `text` is the heading, the others appear below it in a smaller size. `text` may be empty. */
export const posterPicture = (format: PosterFormat, text: string, good: Good, view = 0) =>
  `/img/${format}/${encodeURIComponent(text || ' ')}/${productName({ ...good, view })}.jpg`;

const productPattern = new RegExp(
  `^(${productKinds.join('|')})-(${productColours.join('|')})-([a-z0-9-]+)-(\\d{1,6})-(?:f(\\d{1,2})|(\\d))$`,
);

function readProduct(name: string): Product | null {
  const [, kind, colour, brand, model, frame, view] = productPattern.exec(name) ?? [];
  if (!kind || !colour || !brand) return null;
  const good = { kind: kind as ProductKind, colour: colour as ProductColour, brand, model: Number(model) };
  return frame ? { ...good, frame: Number(frame) % FRAMES_COUNT } : { ...good, view: Number(view) % VIEWS_COUNT };
}

function decode(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

export function readPicture(path: string): Picture | null {
  const [, format, ...rest] = path
    .replace(/^\/img/, '')
    .replace(/\.\w+$/, '')
    .split('/');
  const name = rest.at(-1) ?? '';
  if (format === 'brands' && /^[a-z0-9-]+$/.test(name)) return { type: 'logo', brand: name };

  const product = readProduct(name);
  if (product && format === 'products') return { type: 'product', product };
  const poster = posterFormats.find((known) => known === format);
  if (product && poster) return { type: 'poster', format: poster, text: decode(rest[0] ?? '').trim(), product };
  return null;
}
