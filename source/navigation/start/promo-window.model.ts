import { isCurrentDateInRange } from '../../core/dates/date-range';
import { parseDate } from '../../core/dates/date.helpers';
import type { Settings } from '../../core/settings/settings.schema';

type PromoSettings = Partial<Settings> | null;

export const selectPromoModalStatus = (settings: PromoSettings) => settings?.value?.exist.promoModal === true;
export const selectPromoStartDate = (settings: PromoSettings) => parseDate(settings?.promoModalStartDate);
export const selectPromoEndDate = (settings: PromoSettings) => parseDate(settings?.promoModalEndDate);

export function isPromoWindowOpen(settings: PromoSettings) {
  const start = selectPromoStartDate(settings);
  const end = selectPromoEndDate(settings);
  return selectPromoModalStatus(settings) && !!start && !!end && isCurrentDateInRange(start, end);
}
