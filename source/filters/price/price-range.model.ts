import type { I18n } from '@lingui/core';
import type { FilterChange } from '../selection/selection.model';

export type Side = 'from' | 'to';

/** The limits of the products' prices, and the bounds that the customer has chosen. */
export type PriceChoice = { min: number; max: number; from?: number; to?: number };

/** Returns the prices that the two price fields show: the chosen bound or, if there is none, `min` or `max`. */
export const getShownPrices = ({ min, max, from = min, to = max }: PriceChoice) => ({ from, to });

/**
 * Turns typed text into a bound that neither reaches the other bound nor goes beyond its own limit, `min` or `max`. If
 * that is impossible, only the limit counts.
 */
export function readTypedBound(choice: PriceChoice, side: Side, text: string) {
  const { from, to } = getShownPrices(choice);
  const typed = Number(text);
  return side === 'from'
    ? Math.max(Math.min(typed, to - 1), choice.min)
    : Math.min(Math.max(typed, from + 1), choice.max);
}

/** Returns no change if the field already shows the value. */
export const getBoundChanges = (choice: PriceChoice, side: Side, value: number): FilterChange[] =>
  value === getShownPrices(choice)[side] ? [] : [{ name: `price_${side}`, value, checked: true }];

/**
 * Returns the values of the thumbs. The chosen bounds may lie outside the prices of the remaining products, but the
 * thumbs stay on the track and never cross.
 */
export function getThumbValues(choice: PriceChoice) {
  const { min, max } = choice;
  const shown = getShownPrices(choice);
  const from = Math.min(Math.max(shown.from, min), max - 1);
  return { from, to: Math.max(Math.min(shown.to, max), from + 1) };
}

/** Returns a text like "від 500 до 3000 грн". A side that is at `min` or `max` is left out. */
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
