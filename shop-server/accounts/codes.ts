import { addMinutes, subDays } from 'date-fns';
import { Refusal } from '../call';
import type { SentCode } from '../seed/customers.seed';
import type { Shop } from '../shop';

// The codes with which customers prove that a phone number or an e-mail is theirs.

const USUAL_CODE = '123456';
const MINUTES_BETWEEN_SMS = 3;

/** The latest code; those before it no longer count. */
export const findCode = ({ data }: Shop, purpose: SentCode['purpose'], address: string) =>
  data.codes.findLast((sent) => sent.purpose === purpose && sent.address === address);

export function sendCode(shop: Shop, purpose: SentCode['purpose'], address: string) {
  shop.data.codes.push({ purpose, address, time: shop.now().toISOString(), wrongTries: 0, isUsed: false });
}

/**
 * Sends a code by SMS, but not too often, because each SMS costs money. `early` is the error code for a request that
 * comes too soon. The refusal contains the time from which the next SMS can be requested.
 */
export function sendSms(
  shop: Shop,
  purpose: SentCode['purpose'],
  phone: string,
  codes: { early: number; dayLimit: number },
) {
  const now = shop.now();
  const latest = findCode(shop, purpose, phone);
  const end = latest && !latest.isUsed && addMinutes(latest.time, MINUTES_BETWEEN_SMS);
  if (end && now < end) throw new Refusal(codes.early, end.toISOString());

  const dayAgo = subDays(now, 1).toISOString();
  const today = shop.data.codes.filter(({ address, time }) => address === phone && time > dayAgo);
  if (today.length >= shop.data.limits.smsPerDay) throw new Refusal(codes.dayLimit);
  sendCode(shop, purpose, phone);
}

/** Returns whether the code is the one that was sent. It is accepted only once. */
export function takeCode(sent: SentCode | undefined, code: string) {
  if (!sent) return false;
  const isRight = code === USUAL_CODE && !sent.isUsed;
  if (isRight) sent.isUsed = true;
  else sent.wrongTries += 1;
  return isRight;
}
