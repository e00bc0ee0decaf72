import { describe, expect, it } from 'vitest';
import { getFilteredInfoLines, getFindHeaderInfoLineColorThemeId } from '../../core/settings/info-lines.model';
import type { InfoLine } from '../../core/settings/settings.schema';
import { getInfoLineColors, splitInfoLine } from './info-line.model';

describe('emojis', () => {
  it.each(['🔥', '🇺🇦', '👨‍👩‍👧‍👦', '❤️', '❤️‍🔥', '👍🏽', '☝🏽', '🏴󠁧󠁢󠁥󠁮󠁧󠁿', '🏴‍☠️', '1️⃣', '⚡'])(
    'an emoji at the start of a line is recognised as a whole: %s',
    (emoji) => expect(splitInfoLine(`${emoji} Знижки`)).toEqual({ emoji, pieces: [{ text: 'Знижки', isBold: false }] }),
  );

  it.each(['№ 1 в Україні', '— 30 %', '© Zelvora', '™', '50 % 🔥', '2 = 3', ''])(
    'there is no emoji at the start of "%s"',
    (line) => {
      const { emoji, pieces } = splitInfoLine(line);
      expect([emoji, pieces.map(({ text }) => text).join('')]).toEqual(['', line]);
    },
  );
});

it.each([
  ['🔥 *-30%* на все', ['[-30%]', ' на все']],
  ['до *50 %* і *ще* 10 %', ['до ', '[50 %]', ' і ', '[ще]', ' 10 %']],
  ['5* ціна', ['[5 ціна]']],
])('asterisks mark bold text: %s', (line, pieces) =>
  expect(splitInfoLine(line).pieces.map(({ text, isBold }) => (isBold ? `[${text}]` : text))).toEqual(pieces),
);

it('info lines on the home screen use the colours of the first "header" line, even if it is hidden', () => {
  const line = (type: InfoLine['type'], colorThemeId: number, showInHeader = false): InfoLine => ({
    id: colorThemeId,
    type,
    colorThemeId,
    showInHeader,
  });
  const lines = [
    line('catalog', 2, true),
    line('catalog', 4),
    line('game', 1),
    line('game', 3),
    line('header', 5, true),
  ];
  expect(getFilteredInfoLines(lines, 'showInHeader')).toEqual([lines[0]]);
  expect([lines, lines.slice(0, 2), [], undefined].map(getFindHeaderInfoLineColorThemeId)).toEqual([5, 0, 0, 0]);
});

it('a line with an unknown colour theme has the first theme', () =>
  expect(getInfoLineColors(9, 'catalog', true)).toEqual(getInfoLineColors(0, 'catalog', true)));
