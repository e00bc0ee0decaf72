import type { Route, RouteName, RouteTable } from './route.types';

export type OpenRoute = { name: string; params?: object };

let routes: RouteTable = {};

/** This floor knows no feature, so the root hands it their routes before anything is opened. */
export function setRoutes(table: RouteTable) {
  routes = table;
}

export const hasRoute = (name: RouteName) => name in routes;

/** Whether this would show what the open screen shows; null for a route that knows no difference. */
export function isSameScreen(open: OpenRoute | undefined, name: RouteName, params: unknown) {
  const { isSame } = (routes[name] ?? {}) as Pick<Route, 'isSame'>;
  return isSame ? open?.name === name && isSame(open.params as never, params as never) : null;
}

/** The tab in whose stack a route lives; none for one that lies over the tabs. */
export const getTabOf = (name: RouteName) => routes[name]?.tab;
