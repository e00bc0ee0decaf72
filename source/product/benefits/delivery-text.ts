import type { I18n } from '@lingui/core';
import type { Settings } from '../../core/settings/settings.schema';

/** Inserted into translations that consist of two lines. */
export const LINE_BREAK = '\n';

/**
 * Returns a text that says that delivery is free or, if the price is too low for that, from which sum it is free. Null
 * while that sum is unknown.
 */
export function getDeliveryText(
  price: number,
  freeDeliverySumm: Settings['freeDeliverySumm'] | undefined,
  i18n: I18n,
): string | null {
  const sum = parseFloat(String(freeDeliverySumm));
  if (Number.isNaN(sum)) return null;
  if (price >= sum) return i18n._('HsTX2g', { LINE_BREAK }); // Доставимо безкоштовно
  return i18n._('AXrQ7/', { 0: freeDeliverySumm }); // Безкоштовно від {0} грн
}
