import { Resvg } from '@resvg/resvg-js';
import { describe, expect, it } from 'vitest';
import {
  drawPicture,
  framePictures,
  posterPicture,
  productColours,
  productKinds,
  productPictures,
  readPicture,
} from '.';
import { createData } from '../seed';
import { toWire } from '../texts';

const draw = (path: string, width = 120, height = 160) => drawPicture(readPicture(path)!, width, height);
const paint = (svg: string) => new Resvg(svg, { font: { loadSystemFonts: false } }).render().pixels;

/** The share of the pixels in which two pictures clearly differ. */
function measureDifference(first: string, second: string) {
  const [one, other] = [paint(first), paint(second)];
  let count = 0;
  for (let i = 0; i < one.length; i += 4)
    if ([0, 1, 2].some((channel) => Math.abs(one[i + channel]! - other[i + channel]!) > 24)) count += 1;
  return count / (one.length / 4);
}

describe.each(productKinds)('%s', (kind) => {
  const good = { kind, colour: 'red', brand: 'klyvar', model: 1 } as const;
  const main = (change = {}) => draw(productPictures({ ...good, ...change })[0]!);

  it("a product's picture is drawn without errors, and differently in each view and 360° frame", () => {
    for (const paths of [productPictures(good), framePictures(good)]) {
      const pictures = paths.map((path) => draw(path));
      expect(pictures.join('')).not.toMatch(/NaN|Infinity|undefined/);
      expect(new Set(pictures).size).toBe(paths.length);
    }
  });

  it('products of different kinds, colours or models look different, even at the size of a product card', () => {
    const next = productKinds[(productKinds.indexOf(kind) + 1) % productKinds.length];
    expect(measureDifference(main(), main({ kind: next }))).toBeGreaterThan(0.03);
    expect(measureDifference(main(), main({ model: 2 }))).toBeGreaterThan(0.005);
    for (const colour of productColours.filter((other) => other !== good.colour))
      expect(measureDifference(main(), main({ colour })), colour).toBeGreaterThan(0.03);
  });
});

it('draws the text of a poster only as outlines, so that it needs no font and inserts no markup', () => {
  const good = { kind: 'hudi', colour: 'black', brand: 'klyvar', model: 1 } as const;
  const poster = (text: string) => draw(posterPicture('promotion', text, good), 376, 234);

  expect(measureDifference(poster('Їжак'), poster('Ёлка'))).toBeGreaterThan(0.005);
  expect(poster('</svg><script>\n50 % / 2')).not.toMatch(/<text|<script|NaN/);
});

it('can draw every picture that the seed uses, except the one that is missing on purpose', () => {
  const seed = JSON.stringify(
    ['ua' as const, 'ru' as const].map((language) => toWire(createData(new Date()), language, '')),
  );
  const paths = new Set(seed.match(/\/img\/[^"\\]+/g));

  expect(paths.size).toBeGreaterThan(1000);
  expect([...paths].filter((path) => !readPicture(path))).toEqual(['/img/none.jpg']);
});
