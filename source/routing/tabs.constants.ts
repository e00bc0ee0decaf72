import type { RouteName } from './route.types';

export const INDEX_TAB_NAME = 'indexTab';
export const FAVORITES_TAB_NAME = 'favorite';
export const CATALOG_TAB_NAME = 'catalogTab';
export const BASKET_TAB_NAME = 'cartTab';
export const PROFILE_TAB_NAME = 'profileTab';

/** In the sequence of the tab bar. */
export const TABS = {
  [INDEX_TAB_NAME]: { firstRoute: 'main', label: 'xap7EK' /* Головна */ },
  [FAVORITES_TAB_NAME]: { firstRoute: 'favoritesScreen', label: 'PkJB7f' /* Обране */ },
  [CATALOG_TAB_NAME]: { firstRoute: 'initialCatalogScreen', label: 'vj2qy5' /* Каталог */ },
  [BASKET_TAB_NAME]: { firstRoute: 'basket', label: 'yyro83' /* Кошик */ },
  [PROFILE_TAB_NAME]: { firstRoute: 'profile', label: 'qvF4Xc' /* Ще */ },
} as const satisfies Record<string, { firstRoute: RouteName; label: string }>;

export type TabName = keyof typeof TABS;
export const TAB_NAMES = Object.keys(TABS) as TabName[];
export const isTab = (name: string): name is TabName => Object.hasOwn(TABS, name);

export const TAB_BAR_ICON_SIZE = 24;
export const TAB_BAR_BADGE_SIZE = 14;
export const TAB_BAR_BADGE_FONT = 10;
