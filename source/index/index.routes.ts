import type { Routes } from '../routing/route.types';

type IndexRouteParams = {
  main: undefined;
  outlet: undefined;
  promotionScreen: { promotionsUnique: string };
};

declare module '../routing/route.types' {
  interface RouteParams extends IndexRouteParams {}
}

export const indexRoutes: Routes<IndexRouteParams> = {
  main: { tab: 'indexTab' },
  outlet: { tab: 'indexTab' },
  promotionScreen: { presentation: 'promotion' },
};
