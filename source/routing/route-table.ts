import type { Route, RouteName, RouteTable } from './route.types';

export type OpenRoute = { name: string; params?: object };

let routes: RouteTable = {};

/** This folder can't import the features, so the root of the app passes their routes before any screen opens. */
export function setRoutes(table: RouteTable) {
  routes = table;
}

export const hasRoute = (name: RouteName) => name in routes;

/** Whether a route with these parameters would show the same as the open screen; null if the route has no `isSame`. */
export function isSameScreen(open: OpenRoute | undefined, name: RouteName, params: unknown) {
  const { isSame } = (routes[name] ?? {}) as Pick<Route, 'isSame'>;
  return isSame ? open?.name === name && isSame(open.params as never, params as never) : null;
}

/** The tab in which a route opens; undefined if it opens over the tabs. */
export const getTabOf = (name: RouteName) => routes[name]?.tab;
