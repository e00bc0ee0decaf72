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
  main: { tab: 'indexTab', screen: () => import('./screen/index.screen').then((file) => file.IndexScreen) },
  outlet: { tab: 'indexTab', screen: () => import('./outlet/outlet.screen').then((file) => file.OutletScreen) },
  promotionScreen: {
    presentation: 'promotion',
    screen: () => import('./promotion/promotion.screen').then((file) => file.PromotionScreen),
    isSame: (open, next) => open.promotionsUnique === next.promotionsUnique,
  },
};
