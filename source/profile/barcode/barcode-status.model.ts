import type { Bars } from './bars.model';

/** The content of the drawer that slides out from under the club card. */
export type BarcodeStatus = 'loading' | 'error' | 'outdated' | 'success';
export type LastRequest = 'running' | 'failed' | 'ended';

type StoredCode = {
  validUntil: number;
  /** Null if the code can't be drawn as a barcode. */
  bars: Bars | null;
};

export const isValidAt = (now: number, code: { validUntil: number } | null) => code !== null && now < code.validUntil;

/** A valid code is shown even if the last request failed, because the code may have arrived after the timeout. */
export function getBarcodeStatus(code: StoredCode | null, now: number, lastRequest: LastRequest): BarcodeStatus {
  if (lastRequest === 'running') return 'loading';
  if (isValidAt(now, code)) return code?.bars ? 'success' : 'error';
  if (lastRequest === 'failed') return 'error';
  return code ? 'outdated' : 'loading';
}
