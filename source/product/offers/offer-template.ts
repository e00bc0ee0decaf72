/** The values that a template can refer to by name. */
export type TemplateValues = {
  price?: number | null;
  promocode?: string | null;
  discount?: number | string | null;
};
type Key = keyof TemplateValues;

const GROUP = /[([](.+?)[)\]]/g;
const KEY = /\b(price|promocode|discount)\b/g;
const OPERATOR = /[-+*/]/;
const TOKEN = /\d+(?:\.\d+)?|[-+*/]/g;

const operations: Record<string, (left: number, right: number) => number> = {
  '+': (left, right) => left + right,
  '-': (left, right) => left - right,
  '*': (left, right) => left * right,
  '/': (left, right) => left / right,
};
const strengthOf = (operator: string) => (operator === '*' || operator === '/' ? 2 : 1);

/**
 * Calculates a formula. Words, spaces and signs like "%" are ignored. Returns NaN if an operator doesn't have a number
 * on both sides, as in "-60%".
 */
function evaluate(formula: string) {
  const values: number[] = [];
  const waiting: string[] = [];
  const applyLast = () => {
    const right = values.pop() ?? NaN;
    const left = values.pop() ?? NaN;
    values.push(operations[waiting.pop()!]!(left, right));
  };

  for (const token of formula.match(TOKEN) ?? []) {
    if (!OPERATOR.test(token)) {
      values.push(Number(token));
      continue;
    }
    while (waiting.length > 0 && strengthOf(waiting.at(-1)!) >= strengthOf(token)) applyLast();
    waiting.push(token);
  }
  while (waiting.length > 0) applyLast();
  return values.at(-1) ?? NaN;
}

/**
 * Fills in a template from the server: "Знижка [discount]%, разом [price-price/10] грн". The text in brackets is
 * calculated if it contains an operator. Returns null if the template needs a value that is missing.
 */
export function calculateParseString(template: string, values: TemplateValues): string | null {
  if (template.includes('undefined')) return null;
  let isComplete = true;

  const text = template.replace(GROUP, (_, group: string) => {
    const fill = (get: (key: Key) => string) => group.replace(KEY, (key) => get(key as Key));
    const filled = fill((key) => {
      const value = String(values[key] ?? '');
      isComplete &&= value !== '';
      return value;
    });
    // A promocode is left out of the formula, because the "-15" in "SPORT-15" is not a calculation.
    const formula = fill((key) => (key === 'promocode' ? '' : String(values[key])));
    const result = OPERATOR.test(formula) ? evaluate(formula) : NaN;
    return Number.isFinite(result) ? String(result) : filled;
  });
  return isComplete ? text : null;
}
