import type { RouteName, Routes } from '../navigation/navigation.model';

export type AccountRouteParams = {
  authorizationModalScreen: { navigateAfterLogin?: { screen: RouteName; params?: object } } | undefined;
  addPhoneScreen: undefined;
  editEmailScreen: { description?: string } | undefined;
  addEditDiscountScreen: { shouldPop?: boolean } | undefined;
};

export const accountRoutes: Routes<AccountRouteParams> = {
  authorizationModalScreen: { presentation: 'modal' },
  addPhoneScreen: { presentation: 'modal' },
  editEmailScreen: { presentation: 'modal' },
  addEditDiscountScreen: { presentation: 'modal' },
};
