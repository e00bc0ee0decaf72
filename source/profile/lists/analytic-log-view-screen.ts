import { LOG_SCREEN_VIEW } from '../../analytics/analytics-events.constants';
import { unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { analytics } from '../../platform/analytics/analytics';

const UNKNOWN_SCREEN_NAME = 'unknownScreen';

/** "profile_orderList--tab": a tab counts as a screen of its own. */
export function createScreenNameForTab(routeName: string, tabName: string) {
  if (routeName && !tabName) return routeName;
  if (tabName) return `${routeName || UNKNOWN_SCREEN_NAME}_${tabName}--tab`;

  const error = unknownToError('Error creating screen name for tab, passed not correct arguments');
  logger.warn(error.setScope('createScreenNameForTab [analytic-log-view-screen]', { routeName, tabName }));
  return UNKNOWN_SCREEN_NAME;
}

type Route = { name: string; params?: object };

/** Never fails. */
export async function analyticLogViewScreen(route: Route, screenClass = route.name) {
  try {
    const screenName = route.params ? JSON.stringify(route.params) : '';
    await analytics.call(LOG_SCREEN_VIEW, { screen_name: screenName, screen_class: screenClass });
  } catch (error) {
    const facts = { route: JSON.stringify(route), screenClass };
    logger.warn(unknownToError(error).setScope('analyticLogViewScreen [analytic-log-view-screen]', facts));
  }
}
