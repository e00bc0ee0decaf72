import { parseDate } from '../../core/dates/date.helpers';
import {
  PROMOCODE_APPLY_ERROR,
  PROMOCODE_APPLY_PARTIAL,
  PROMOCODE_APPLY_SUCCESS,
  PROMOCODE_NOT_ALL_DISCOUNT_CODE,
  PROMOCODE_NOT_ALL_PRODUCT_CODES,
} from '../cart.constants';
import type { Promocode, PromocodeStatus } from '../cart.schema';

/** Hours: a promocode that ends sooner counts down in the alert colour. */
export const PROMOCODES_ALMOST_EXPIRE = 24;

/** What a customer may type as a code. */
export const REGEX_PROMOCODE = /^[A-Za-z0-9]{0,255}$/;

const HOUR = 60 * 60 * 1000;
const DAY = 24 * HOUR;

/** What a code has come to; `errors` are what `getPromocodeErrors` gives. */
export function getPromocodeStatus(errors: number[] | null): PromocodeStatus {
  const [first] = errors ?? [];
  if (first === undefined) return PROMOCODE_APPLY_SUCCESS;
  const isPartial = first === PROMOCODE_NOT_ALL_DISCOUNT_CODE || first === PROMOCODE_NOT_ALL_PRODUCT_CODES;
  return isPartial ? PROMOCODE_APPLY_PARTIAL : PROMOCODE_APPLY_ERROR;
}

/** What the cart has not earned yet stands apart. Of offers with the same code the first one counts. */
export function getPromocodeGroups(offered: Promocode[], personal: Promocode[]) {
  const all = [...offered, ...personal];
  const offers = all.filter(({ promo }, index) => all.findIndex((other) => other.promo === promo) === index);
  const earned = offers.filter(({ discount }) => discount !== 0);
  return {
    generalPromocodes: earned.filter((offer) => !offer.personal),
    personalPromocodes: earned.filter((offer) => offer.personal),
    potencialPromocodes: offers.filter(({ discount }) => discount === 0),
  };
}

export const getMaxDiscount = (offers: Promocode[]) => Math.max(0, ...offers.map(({ discount }) => discount));

/** "dd.MM.yyyy HH:mm:ss" in the phone's time zone; null for anything else. */
export const formatPromocodeEndDate = (text: string) => parseDate(text);

/** In milliseconds since 1970; 0 when no offer names its end. */
export function getEarliestEnd(offers: Promocode[]) {
  const ends = offers.flatMap((offer) => formatPromocodeEndDate(offer.end_date)?.getTime() ?? []);
  return ends.length > 0 ? Math.min(...ends) : 0;
}

/** Before or after now. */
export const isLessThanOneDay = (date: Date) => Math.abs(date.getTime() - Date.now()) < DAY;

/** The end lies ahead, and so near that the hours count: 24 whole ones or fewer. */
export function isCountdownDue(endDate: number) {
  const left = endDate - Date.now();
  return left > 0 && Math.trunc(left / HOUR) <= 24;
}
