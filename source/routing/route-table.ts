import type { RouteName, RouteTable } from './route.types';

let routes: RouteTable = {};

/** This floor knows no feature, so the root hands it their routes before anything is opened. */
export function setRoutes(table: RouteTable) {
  routes = table;
}

export const hasRoute = (name: RouteName) => name in routes;

/** The tab in whose stack a route lives; none for one that lies over the tabs. */
export const getTabOf = (name: RouteName) => routes[name]?.tab;
