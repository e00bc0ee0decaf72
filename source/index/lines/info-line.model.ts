import { INFO_LINE_THEME } from './info-line.constants';

export type InfoLinePlace = 'header' | 'catalog';

// Matches a flag, a keycap such as "1️⃣", or a pictograph with everything that is joined to it. Signs such as "№", "—"
// and "©" are text.
const EMOJI_REGEXP =
  /^(?:\p{RI}{2}|[\d#*]\uFE0F?\u20E3|(?:\p{Emoji_Presentation}|\p{Extended_Pictographic}[\uFE0F\p{Emoji_Modifier}])(?:[\uFE0F\u200D\u{E0020}-\u{E007F}]|\p{Emoji_Modifier}|(?<=\u200D)\p{Extended_Pictographic})*)/u;
const START_REGEXP = /(\*.*?\*)/;

/** Splits a line into the emoji at its start and the pieces of its text. Text between asterisks is bold. */
export function splitInfoLine(line: string) {
  const text = line.trim();
  const [emoji = ''] = EMOJI_REGEXP.exec(text) ?? [];
  const pieces = text
    .slice(emoji.length)
    .trimStart()
    .split(START_REGEXP)
    .filter(Boolean)
    .map((piece) => ({ text: piece.replaceAll('*', ''), isBold: piece.includes('*') }));
  return { emoji, pieces };
}

export function getInfoLineColors(themeId: number, showIn: InfoLinePlace, isDark: boolean) {
  const { header, headerDARK = header, catalog, catalogDARK } = INFO_LINE_THEME[themeId] ?? INFO_LINE_THEME[0]!;
  const [ground, ink] = showIn === 'header' ? (isDark ? headerDARK : header) : isDark ? catalogDARK : catalog;
  return { ground, ink };
}
