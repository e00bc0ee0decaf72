import { isCurrentDateInRange } from '../../core/dates/date-range';
import type { Settings } from '../../core/settings/settings.schema';

type PromoSettings = Partial<Settings> | null;

const toDate = (text?: string) => (text ? new Date(text) : null);

export const selectPromoModalStatus = (settings: PromoSettings) => settings?.value?.exist.promoModal === true;
export const selectPromoStartDate = (settings: PromoSettings) => toDate(settings?.promoModalStartDate);
export const selectPromoEndDate = (settings: PromoSettings) => toDate(settings?.promoModalEndDate);

export function isPromoWindowOpen(settings: PromoSettings) {
  const start = selectPromoStartDate(settings);
  const end = selectPromoEndDate(settings);
  return selectPromoModalStatus(settings) && !!start && !!end && isCurrentDateInRange(start, end);
}
