import { LOG_SCREEN_VIEW } from '../../analytics/analytics-events.constants';
import { unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { analytics } from '../../platform/analytics/analytics';
import { Navigation } from '../../routing/navigation.model';

/** Reports one screen view for each change of route. Another list on the same route doesn't count as a change. */
export function onStateChangeHandler(route?: { name: string; params?: { filterParams?: unknown } }) {
  const name = route?.name ?? '';
  if (name === Navigation.getCurrentScreen()) return;
  Navigation.setCurrentScreen(name);

  const filterParams = route?.params?.filterParams;
  const view = { screen_name: filterParams ? JSON.stringify(filterParams) : '', screen_class: name };
  analytics.call(LOG_SCREEN_VIEW, view).catch((error) => {
    const scope = 'onStateChangeHandler > analytics.logScreenView [navigation]';
    logger.warn(unknownToError(error).setScope(scope, view));
  });
}
