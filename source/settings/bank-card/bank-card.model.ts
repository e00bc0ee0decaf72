/** The types of bank card by the first digits of the number. The first match counts. */
const schemes: [name: string, start: RegExp][] = [
  ['Visa Electron', /^(4026|417500|4508|4844|4913|4917)/],
  ['Visa', /^4/],
  ['Mastercard', /^5[1-5]/],
  ['AMEX', /^3[47]/],
  ['Discover', /^(6011|64[4-9]|65)/],
  ['Diners', /^36/],
  ['Diners - Carte Blanche', /^30[0-5]/],
  ['JCB', /^35(2[89]|[3-8]\d)/],
];

const isInDiscoverRange = (number: string) => {
  const start = /^\d{6}/.exec(number)?.[0];
  return Number(start) >= 622126 && Number(start) <= 622925;
};

export function getCardType(number = '') {
  if (isInDiscoverRange(number)) return 'Discover';
  return schemes.find(([, start]) => start.test(number))?.[0] ?? '';
}

/** Keeps the first `kept` characters and replaces the next `replaced` ones. A shorter string stays unchanged. */
export function stringReplace(text: string | null | undefined, kept: number, replaced: number, replacement: string) {
  if (!text) return '';
  if (text.length < kept + replaced) return text;
  return text.slice(0, kept) + replacement + text.slice(kept + replaced);
}

/** The card as the customer sees it, such as "Visa 41****1111". */
export const getBankCardInfo = (number: string | null | undefined) =>
  number ? `${getCardType(number)} ${stringReplace(number, 2, 10, '****')}` : '';
