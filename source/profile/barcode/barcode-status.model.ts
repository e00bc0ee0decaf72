import { parseDate } from '../../core/dates/date.helpers';
import type { Bars } from './bars.model';

/** What the drawer shows. */
export type BarcodeStatus = 'loading' | 'error' | 'outdated' | 'success';
export type LastRequest = 'running' | 'failed' | 'ended';

type StoredCode = {
  endTime: string;
  /** Null if its text can't be drawn. */
  bars: Bars | null;
};

/** In milliseconds since 1970; NaN for an end that can't be read. */
export const getEnd = (endTime: string) => parseDate(endTime)?.getTime() ?? NaN;

export const isValidAt = (now: number, code: { endTime: string } | null) => code !== null && now < getEnd(code.endTime);

/** A code that is valid shows even after a failure: it may have come late. */
export function getBarcodeStatus(code: StoredCode | null, now: number, lastRequest: LastRequest): BarcodeStatus {
  if (lastRequest === 'running') return 'loading';
  if (isValidAt(now, code)) return code?.bars ? 'success' : 'error';
  if (lastRequest === 'failed') return 'error';
  return code ? 'outdated' : 'loading';
}
