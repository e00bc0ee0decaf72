import type { RouteName, Routes } from '../routing/route.types';

type AccountRouteParams = {
  authorizationModalScreen: { navigateAfterLogin?: { screen: RouteName; params?: object } } | undefined;
  addPhoneScreen: undefined;
  editEmailScreen: { description?: string } | undefined;
  addEditDiscountScreen: { shouldPop?: boolean } | undefined;
};

declare module '../routing/route.types' {
  interface RouteParams extends AccountRouteParams {}
}

export const accountRoutes: Routes<AccountRouteParams> = {
  authorizationModalScreen: { presentation: 'modal' },
  addPhoneScreen: { presentation: 'modal' },
  editEmailScreen: { presentation: 'modal' },
  addEditDiscountScreen: { presentation: 'modal' },
};
