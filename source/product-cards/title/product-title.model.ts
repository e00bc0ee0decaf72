/**
 * If the last word has only one character, breaks the line before the second-to-last word, so that the last word never
 * stands alone on a line.
 */
export function checkLineBreakOfLastWord(text: string) {
  const words = text.split(' ');
  if (words.length < 2 || words.at(-1)!.length !== 1) return text;
  return words.map((word, place) => (place === words.length - 2 ? `\n${word}` : word)).join(' ');
}

/** A figure and its unit stay on one line: "25 л". */
export const keepUnitsWithFigures = (text: string) => text.replace(/(\d) (?=\p{L}{1,3}(?!\p{L}))/gu, '$1\u00a0');
