// Nothing here draws, so stores and their tests may import it.
import type { I18n } from '@lingui/core';
import type { NavigationContainerRef, ParamListBase, PartialState, NavigationState } from '@react-navigation/native';
import { createContext, use } from 'react';
import { unknownToError } from '../core/errors/errors';
import { logger } from '../core/errors/logger';
import type { OutsideLink } from '../core/lifecycle/outside-links';
import { createAwaitedNews } from './awaited-news';
import { offerToBrowser } from './links/browser-offer';
import { getLinkTarget, type LinkTarget } from './links/link-target';
import {
  createScreenNavigation,
  getNavigateAction,
  getReplaceOpenerAction,
  HOME,
  type ScreenNavigation,
} from './route-actions';
import { setRoutes } from './route-table';
import type { Destination, RouteName } from './route.types';
import type { TabName } from './tabs.constants';

type Container = NavigationContainerRef<ParamListBase>;

/** Lets a closing sheet or a reset finish before the next screen comes. */
const NAVIGATION_DELAY = 500;

let container: Container | null = null;
let currentScreen: string | null = null;
let hasMovedOn = false;
let latestWindow = 0;
/** How often something came that later openings must not cover. */
let urgentOpenings = 0;

const awaitedNews = createAwaitedNews(() => container !== null);

function changeScreens(next: Container | null) {
  container = next;
  currentScreen = null;
  hasMovedOn = false;
}

/** Tells whether it was done: while a gate stands there is no container, and the request is dropped. */
const navigateLater = (name: RouteName | TabName, params?: object) =>
  new Promise<boolean>((resolve) => {
    const before = urgentOpenings;
    setTimeout(() => {
      try {
        if (before === urgentOpenings)
          container?.dispatch(getNavigateAction(name, params, container.getCurrentRoute()));
      } catch (error) {
        // The parameters may hold a customer's phone.
        const fields = Object.keys(params ?? {});
        logger.warn(unknownToError(error).setScope('navigate [navigation.model]', { route: name, params: fields }));
      }
      resolve(container !== null);
    }, NAVIGATION_DELAY);
  });

function resetRoutes(routes: PartialState<NavigationState>['routes']) {
  if (routes.length > 0) container?.dispatch({ type: 'RESET', payload: { index: routes.length - 1, routes } });
}

async function follow(link: string, i18n: I18n, redirect = (target: LinkTarget) => target) {
  if (!link) return true;
  const target = getLinkTarget(link, container?.getCurrentRoute());
  if (!target) return offerToBrowser(link, i18n).then(() => true);

  const { name, params, resetTo } = redirect(target);
  if (resetTo) resetRoutes([{ name: HOME, state: { routes: [{ name: resetTo }] } }]);
  return navigateLater(name, params);
}

/** Opens screens for code that is not a screen. Every opening comes half a second after the call. */
export const Navigation = {
  setRoutes,
  /**
   * The last window's screens are out of sight, but Android may end them late: nothing may open there any more. Gives
   * the function by which this window ends. Unlike a gate, that takes no news away which the customer has read.
   */
  beginWindow() {
    const window = ++latestWindow;
    const leaveScreens = () => {
      changeScreens(null);
      awaitedNews.forgetPayment();
    };
    leaveScreens();
    return () => {
      if (window === latestWindow) leaveScreens();
    };
  },
  setTopLevelNavigator(next: Container | null) {
    changeScreens(next);
    awaitedNews.handleGate();
  },
  getNavigator: () => container,
  /** The screen on top; none while a gate stands. */
  getCurrentRoute: () => container?.getCurrentRoute(),
  setCurrentScreen(name: string) {
    hasMovedOn ||= currentScreen !== null;
    currentScreen = name;
    if (name !== 'paySuccess') awaitedNews.forgetPayment();
  },
  getCurrentScreen: () => currentScreen,
  /** Whether the customer has opened another screen than the first one. */
  hasMovedOn: () => hasMovedOn,

  navigate: (...[name, params]: Destination | [tab: TabName]) => void navigateLater(name, params),
  /** At once: nothing but the tabs, each at its first screen. */
  reset: () => resetRoutes([{ name: HOME }]),
  resetRoutes,
  /** At once: closes the screen on top and puts a new one in the place of its opener. Nothing if it has gone. */
  replaceOpener(screenKey: string, name: RouteName, params: object) {
    const root = container?.getRootState();
    const replace = root && getReplaceOpenerAction(root, screenKey, { name, params });
    if (!replace) return;
    // In this order the old screen is never in front again.
    container?.dispatch(replace);
    container?.goBack();
  },
  /**
   * For news that the customer must not miss. At once, or as soon as no gate stands in the way: closes all that lies
   * over the tabs, shows the first screen of one and lays another over it.
   */
  openOver(below: RouteName, ...[name, params]: Destination) {
    urgentOpenings++;
    awaitedNews.open({
      async open() {
        const root = container?.getRootState();
        if (root && root.index > 0) container?.dispatch({ type: 'POP_TO_TOP', target: root.key });
        container?.dispatch(getNavigateAction(below));
        container?.dispatch(getNavigateAction(name, params));
        return true;
      },
    });
  },
  /** Asks the customer to sign in, and goes on to the route when he has. Nobody calls this yet. */
  resetAuthAndNavigate(...[screen, params]: Destination) {
    void navigateLater('authorizationModalScreen', { ...params, navigateAfterLogin: { screen, params } });
  },
  resetAndNavigate(name: RouteName, params?: object) {
    Navigation.reset();
    void navigateLater(name, { ...params, launchAppOutsideFrom: 'notification' });
  },

  /** Opens the link's screen as soon as no gate stands in the way. A newer link or other news take its place. */
  followOutsideLink(outside: OutsideLink, i18n: I18n) {
    const followLink = outside.isPressed ? Navigation.navigateFromNotificationURL : Navigation.navigateByURL;
    awaitedNews.open({ open: () => followLink(outside.link, i18n), link: outside });
  },
  /** Opens the link's screen or offers it to the browser. Gives false if a gate stood in the way; never fails. */
  navigateByURL: (link: string, i18n: I18n) => follow(link, i18n),
  /** The same, but a list of goods opens in the tab that has the notifications. */
  navigateFromNotificationURL: (link: string, i18n: I18n) =>
    follow(link, i18n, (target) =>
      target.name === 'productList' ? { ...target, name: 'productListFromNotification' } : target,
    ),
};

export const screenContext = createContext<{ routeName?: RouteName; navigation: ScreenNavigation }>({
  navigation: createScreenNavigation(Navigation.getNavigator, undefined, Navigation.getCurrentRoute),
});

/** Opens screens at once. It never changes, so a row of a list may use it; outside a screen it works from the root. */
export const useNavigation = () => use(screenContext).navigation;

/** The route of the screen around. */
export const useRouteName = () => use(screenContext).routeName;
