import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type * as fontkit from 'fontkit';
import { round } from './geometry';

// Letters are drawn as outlines, because neither the SVG in a browser nor the PNG may depend on the fonts of a machine.

const files = {
  heading: '800ExtraBold_Italic/Exo2_800ExtraBold_Italic.ttf',
  plain: '500Medium/Exo2_500Medium.ttf',
};
type Style = keyof typeof files;

// Fonts are loaded when the first text is drawn, because most tests start a shop but draw no text.
const load = createRequire(__filename);
const fonts: Partial<Record<Style, fontkit.Font>> = {};

function open(style: Style) {
  const { create } = load('fontkit') as typeof fontkit;
  return (fonts[style] ??= create(
    readFileSync(load.resolve(`@expo-google-fonts/exo-2/${files[style]}`)),
  ) as fontkit.Font);
}

/** Lays out a line of text. `width` is its width at font size 1. */
export function setLine(text: string, style: Style) {
  const font = open(style);
  const { glyphs, positions } = font.layout(text.replaceAll('₴', 'грн')); // the font lacks the sign
  let end = 0;
  const outlines = glyphs.map((glyph, index) => {
    const start = end;
    end += positions[index]!.xAdvance;
    return glyph.path.translate(start, 0).toSVG();
  });
  return {
    width: end / font.unitsPerEm,
    draw(x: number, baseline: number, size: number, colour: string) {
      const scale = (size / font.unitsPerEm).toFixed(5);
      return `<path transform="matrix(${scale} 0 0 -${scale} ${round(x)} ${round(baseline)})" fill="${colour}" d="${outlines.join('')}"/>`;
    },
  };
}
