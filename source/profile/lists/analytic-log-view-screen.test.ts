import { afterEach, expect, it, vi } from 'vitest';
import { logger } from '../../core/errors/logger';
import { analytics } from '../../platform/analytics/analytics';
import { analyticLogViewScreen, createScreenNameForTab } from './analytic-log-view-screen';

const warn = vi.spyOn(logger, 'warn').mockReturnValue(undefined);
afterEach(() => void warn.mockClear());

it.each([
  ['profile', 'orderList', 'profile_orderList--tab', 0],
  ['profile', '', 'profile', 0],
  ['', 'notificationList', 'unknownScreen_notificationList--tab', 0],
  ['', '', 'unknownScreen', 1],
])('the report for screen "%s" with tab "%s" has the name "%s"', (routeName, tabName, name, warnings) => {
  expect(createScreenNameForTab(routeName, tabName)).toBe(name);
  expect(warn).toHaveBeenCalledTimes(warnings);
});

it('reports the parameters of the screen, and does not reject if that fails', async () => {
  const call = vi.spyOn(analytics, 'call').mockRejectedValueOnce(new Error('offline'));
  await analyticLogViewScreen({ name: 'profile', params: { shouldOpenBarcode: true } });
  expect(call).toHaveBeenCalledWith('logScreenView', {
    screen_name: '{"shouldOpenBarcode":true}',
    screen_class: 'profile',
  });
  expect(warn).toHaveBeenCalledOnce();
});
