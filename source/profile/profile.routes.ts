import type { Routes } from '../routing/route.types';

type ProfileRouteParams = {
  /** `shouldOpenBarcode` leads on to the club card's barcode, by way of whatever the customer lacks for it. */
  profile: { shouldOpenBarcode?: boolean } | undefined;
};

declare module '../routing/route.types' {
  interface RouteParams extends ProfileRouteParams {}
}

export const profileRoutes: Routes<ProfileRouteParams> = {
  profile: {
    tab: 'profileTab',
    screen: () => import('./screen/profile-discount.screen').then((file) => file.ProfileDiscountScreen),
  },
};
