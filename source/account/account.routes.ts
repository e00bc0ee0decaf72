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
  authorizationModalScreen: {
    presentation: 'modal',
    screen: () => import('./sign-in/authorization-modal.screen').then((file) => file.AuthorizationModalScreen),
  },
  addPhoneScreen: {
    presentation: 'modal',
    screen: () => import('./contacts/add-phone.screen').then((file) => file.AddPhoneScreen),
  },
  editEmailScreen: {
    presentation: 'modal',
    screen: () => import('./contacts/edit-email.screen').then((file) => file.EditEmailScreen),
  },
  addEditDiscountScreen: {
    presentation: 'modal',
    screen: () => import('./club-card/add-edit-discount.screen').then((file) => file.AddEditDiscountScreen),
  },
};
