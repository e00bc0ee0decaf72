import type { I18n } from '@lingui/core';
import type { Settings } from '../../core/settings/settings.schema';

/** In a text of two lines. */
export const LINE_BREAK = '\n';

/** What the delivery of a product costs; null while there is no sum from which it is free. */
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
