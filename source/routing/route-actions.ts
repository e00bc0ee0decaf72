import type { NavigationAction, NavigationState } from '@react-navigation/native';
import { getTabOf, isSameScreen, type OpenRoute } from './route-table';
import type { Destination, RouteName } from './route.types';
import { isTab, type TabName } from './tabs.constants';

/** The root route that holds the tabs. */
export const HOME = 'Home';

/**
 * Opens a route from anywhere, or returns to it if it is open. The kit finds no screen inside a tab by its name, so
 * the way there is spelt out; `initial: false` keeps the tab's first screen beneath. `current` is the screen on top.
 */
export function getNavigateAction(
  name: RouteName | TabName | typeof HOME,
  params?: object,
  current?: OpenRoute,
): NavigationAction {
  const open = (name: string, params?: object) => ({ type: 'NAVIGATE', payload: { name, params, pop: true } });
  if (name === HOME) return open(HOME);
  if (isTab(name)) return open(HOME, { screen: name });
  if (isSameScreen(current, name, params) === false) return { type: 'PUSH', payload: { name, params } };
  const tab = getTabOf(name);
  if (!tab) return open(name, params);
  return open(HOME, { screen: tab, params: { screen: name, params, initial: false, pop: true } });
}

/** Replaces the screen that shows once this one, the top of the root, has closed: in its own stack, wherever that is. */
export function getReplaceOpenerAction(root: NavigationState, screenKey: string, payload: object) {
  let stack = root;
  let opener = root.routes[root.index]?.key === screenKey ? root.routes[root.index - 1] : undefined;
  while (opener?.state) {
    stack = opener.state as NavigationState;
    opener = stack.routes[stack.index];
  }
  return opener && { type: 'REPLACE', payload, source: opener.key, target: stack.key };
}

export type ScreenNavigation = {
  /** Opens a route wherever it lives, or returns to it if it is open. A tab's name shows the tab as it was left. */
  navigate: (...to: Destination | [tab: TabName | typeof HOME]) => void;
  /** Opens one more screen, even if the route is open. A route of another tab is opened as by `navigate`. */
  push: (...to: Destination) => void;
  /** The new screen takes the place of this one. */
  replace: (...to: Destination) => void;
  /** Does nothing on a first screen. */
  goBack: () => void;
};

type Dispatcher = {
  dispatch(action: NavigationAction): void;
  canGoBack(): boolean;
  goBack(): void;
};

/** The ways on from a screen inside this tab, or over the tabs. */
export function createScreenNavigation(
  getDispatcher: () => Dispatcher | null,
  tab?: TabName,
  getCurrentRoute?: () => OpenRoute | undefined,
): ScreenNavigation {
  const dispatch = (action: NavigationAction) => getDispatcher()?.dispatch(action);
  const navigate: ScreenNavigation['navigate'] = (...[name, params]) =>
    dispatch(getNavigateAction(name, params, getCurrentRoute?.()));
  const goBack = () => {
    const dispatcher = getDispatcher();
    if (dispatcher?.canGoBack()) dispatcher.goBack();
  };

  return {
    navigate,
    goBack,
    push(...[name, params]) {
      const place = getTabOf(name);
      dispatch(!place || place === tab ? { type: 'PUSH', payload: { name, params } } : getNavigateAction(name, params));
    },
    replace(...[name, params]) {
      if (getTabOf(name) === tab) return dispatch({ type: 'REPLACE', payload: { name, params } });
      // Going to a tab closes what lies over the tabs by itself.
      if (tab) goBack();
      dispatch(getNavigateAction(name, params));
    },
  };
}
