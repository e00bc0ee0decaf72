import type { Routes } from '../navigation/navigation.model';

export type IndexRouteParams = {
  main: undefined;
  outlet: undefined;
  promotionScreen: { promotionsUnique: string };
};

export const indexRoutes: Routes<IndexRouteParams> = {
  main: { tab: 'indexTab' },
  outlet: { tab: 'indexTab' },
  promotionScreen: { presentation: 'promotion' },
};
