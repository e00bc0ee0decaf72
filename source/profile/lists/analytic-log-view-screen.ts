import { LOG_SCREEN_VIEW } from '../../analytics/analytics-events.constants';
import { unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { analytics } from '../../platform/analytics/analytics';

const UNKNOWN_SCREEN_NAME = 'unknownScreen';

/** The name under which a tab is reported as a separate screen, such as "profile_orderList--tab". */
export function createScreenNameForTab(routeName: string, tabName: string) {
  if (routeName && !tabName) return routeName;
  if (tabName) return `${routeName || UNKNOWN_SCREEN_NAME}_${tabName}--tab`;

  const error = unknownToError('Error creating screen name for tab, passed not correct arguments');
  logger.warn(error.setScope('createScreenNameForTab [analytic-log-view-screen]', { routeName, tabName }));
  return UNKNOWN_SCREEN_NAME;
}

type Route = { name: string; params?: object };

/** Reports that a screen is shown. Never rejects. */
export async function analyticLogViewScreen(route: Route, screenClass = route.name) {
  try {
    const screenName = route.params ? JSON.stringify(route.params) : '';
    await analytics.call(LOG_SCREEN_VIEW, { screen_name: screenName, screen_class: screenClass });
  } catch (error) {
    const facts = { route: JSON.stringify(route), screenClass };
    logger.warn(unknownToError(error).setScope('analyticLogViewScreen [analytic-log-view-screen]', facts));
  }
}
