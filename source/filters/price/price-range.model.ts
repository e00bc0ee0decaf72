import type { I18n } from '@lingui/core';
import type { FilterChange } from '../selection/selection.model';

export type Side = 'from' | 'to';

/** The prices that the goods have, and the bounds that the customer has chosen. */
export type PriceChoice = { min: number; max: number; from?: number; to?: number };

/** What the fields show: a side without a bound stands at its limit. */
export const getShownPrices = ({ min, max, from = min, to = max }: PriceChoice) => ({ from, to });

/** The bound that a typed text becomes: it neither crosses the other one nor passes its limit. */
export function readTypedBound(choice: PriceChoice, side: Side, text: string) {
  const { from, to } = getShownPrices(choice);
  const typed = Number(text);
  return side === 'from'
    ? Math.max(Math.min(typed, to - 1), choice.min)
    : Math.min(Math.max(typed, from + 1), choice.max);
}

/** None for the value that stands there already. */
export const getBoundChanges = (choice: PriceChoice, side: Side, value: number): FilterChange[] =>
  value === getShownPrices(choice)[side] ? [] : [{ name: `price_${side}`, value, checked: true }];

/** Bounds may lie outside the prices that are left; the thumbs keep to their track, and to their order. */
export function getThumbValues(choice: PriceChoice) {
  const { min, max } = choice;
  const shown = getShownPrices(choice);
  const from = Math.min(Math.max(shown.from, min), max - 1);
  return { from, to: Math.max(Math.min(shown.to, max), from + 1) };
}

/** "від 500 до 3000 грн". A side that stands at `min` or `max` is not named. */
export function composeSelectedPriceRangeText(
  { min, max, from, to }: Record<'min' | 'max' | Side, string>,
  i18n: I18n,
) {
  const bounds = [
    ...(from === min ? [] : [i18n._('vOPlry'), from]), // від
    ...(to === max ? [] : [i18n._('jjXSjL'), to]), // до
  ];
  return bounds.length > 0 ? [...bounds, i18n._('+pVCYF')].join(' ') : ''; // грн
}
