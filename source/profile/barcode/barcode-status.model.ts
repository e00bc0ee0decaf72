import type { Bars } from './bars.model';

/** What the drawer shows. */
export type BarcodeStatus = 'loading' | 'error' | 'outdated' | 'success';
export type LastRequest = 'running' | 'failed' | 'ended';

type StoredCode = {
  validUntil: number;
  /** Null if its text can't be drawn. */
  bars: Bars | null;
};

export const isValidAt = (now: number, code: { validUntil: number } | null) => code !== null && now < code.validUntil;

/** A code that is valid shows even after a failure: it may have come late. */
export function getBarcodeStatus(code: StoredCode | null, now: number, lastRequest: LastRequest): BarcodeStatus {
  if (lastRequest === 'running') return 'loading';
  if (isValidAt(now, code)) return code?.bars ? 'success' : 'error';
  if (lastRequest === 'failed') return 'error';
  return code ? 'outdated' : 'loading';
}
