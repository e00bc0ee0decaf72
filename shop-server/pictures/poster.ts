import { box, move, oval, times } from './geometry';
import { setLine } from './lettering';
import type { Product, ProductColour } from './names';
import { drawProduct, type Area } from './product';

type Ground = [light: string, dark: string];

const night: Ground = ['#39415a', '#10131d'];
const ocean: Ground = ['#2f7df0', '#142a78'];
const sunset: Ground = ['#ff9338', '#d42a48'];
const pine: Ground = ['#1eb496', '#0a4a52'];
const plum: Ground = ['#a04be0', '#35197a'];

// A contrasting background for each colour of a product.
const grounds: Record<ProductColour, Ground> = {
  white: ocean,
  black: sunset,
  blue: sunset,
  red: night,
  lightgray: pine,
  lightskyblue: plum,
  forestgreen: sunset,
  'temno-siniy': pine,
  bordoviy: pine,
  zolotiy: night,
  sribniy: plum,
  riznokoloroviy: night,
};

function drawGround([light, dark]: Ground, width: number, height: number, stage: Area) {
  const [x, y] = [stage.x + stage.width / 2, stage.y + stage.height / 2];
  const radius = Math.min(stage.width, stage.height) * 0.54;
  const lanes = times(4, (lane) => oval(x, y, radius * (1.22 + lane * 0.3))).join('');
  const streak = move('M0,.78L1,.36 1,.5 0,.92Z', (u, v) => [u * width, v * height]);
  return (
    `<linearGradient id="ground" x1="1" x2="0" y1="1" y2="0"><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient>` +
    `<path d="${box(0, 0, width, height)}" fill="url(#ground)"/><path d="${streak}" fill="#fff" fill-opacity=".06"/>` +
    `<path d="${lanes}" fill="none" stroke="#fff" stroke-opacity=".12" stroke-width="${radius / 90}"/>` +
    `<path d="${oval(x, y, radius)}" fill="#fff" fill-opacity=".2"/>`
  );
}

const LINE_LETTERS = 11;

/**
 * Breaks a heading into lines of whole words. A short word stays with the next word, and a per cent sign with its
 * number.
 */
function breakHeading(heading: string) {
  const lines: string[] = [];
  for (const [word] of heading.matchAll(/(?:\p{L}{1,2} )?\S+(?: %)?/gu)) {
    const last = lines.at(-1);
    if (last && last.length + word.length < LINE_LETTERS) lines[lines.length - 1] = `${last} ${word}`;
    else lines.push(word);
  }
  return lines;
}

function drawWords(text: string, area: Area) {
  const [heading = '', ...rest] = text.split('\n');
  const large = breakHeading(heading.toUpperCase()).map((words) => setLine(words, 'heading'));
  const small = rest.map((words) => setLine(words, 'plain'));
  const fit = (lines: typeof large, most: number) => Math.min(most, ...lines.map(({ width }) => area.width / width));
  const size = fit(large, area.height / (Math.max(large.length, 1.5) + small.length * 0.62));
  const smallSize = fit(small, size * 0.42);
  const top = area.y + (area.height - large.length * size - small.length * smallSize * 1.45) / 2 - size * 0.15;
  return [
    ...large.map((line, row) => line.draw(area.x, top + (row + 1) * size, size, '#fff')),
    ...small.map((line, row) =>
      line.draw(area.x, top + large.length * size + (row + 1) * smallSize * 1.55, smallSize, '#fff'),
    ),
  ].join('');
}

/** A product on a coloured background, with the text above it or, in a wide picture, beside it. */
export function drawPoster(text: string, product: Product, width: number, height: number) {
  const area = (x: number, y: number, across: number, down: number): Area => ({
    x: x * width,
    y: y * height,
    width: across * width,
    height: down * height,
  });
  const isWide = width > height * 1.2;
  const words = isWide ? area(0.06, 0.2, 0.4, 0.6) : area(0.1, 0.12, 0.8, 0.22);
  const beside = isWide ? area(0.49, 0.12, 0.47, 0.74) : area(0.08, 0.38, 0.84, 0.48);
  const stage = text ? beside : area(0.1, 0.14, 0.8, 0.68);
  return (
    drawGround(grounds[product.colour], width, height, stage) +
    drawProduct(product, stage, -12) +
    (text && drawWords(text, words))
  );
}
