import { afterEach, expect, it, vi } from 'vitest';
import type { Settings } from '../../core/settings/settings.schema';
import { isPromoWindowOpen } from './promo-window.model';

afterEach(() => vi.useRealTimers());

it.each([
  [true, '2030-05-09T12:00', '2030-05-10T00:01', true],
  [true, '2030-05-10T23:00', '2030-05-10T01:00', true],
  [false, '2030-05-09T12:00', '2030-05-11T12:00', false],
  [true, '2030-05-11T00:00', '2030-05-12T12:00', false],
  [true, '2030-05-08T12:00', '2030-05-09T23:59', false],
  [true, '2030-05-11T12:00', '2030-05-09T12:00', false],
  [true, '2030-05-09T12:00', '', false],
  [true, 'soon', '2030-05-11T12:00', false],
])('with switch %s, from "%s" to "%s", the promo is on at 21:00 on 10 May: %s', (promoModal, start, end, isOpen) => {
  vi.setSystemTime('2030-05-10T21:00');
  const settings = { value: { exist: { promoModal } }, promoModalStartDate: start, promoModalEndDate: end };
  expect(isPromoWindowOpen(settings as Settings)).toBe(isOpen);
});
