import type { Routes } from '../routing/route.types';

type ProfileRouteParams = {
  profile: { shouldOpenBarcode?: boolean } | undefined;
};

declare module '../routing/route.types' {
  interface RouteParams extends ProfileRouteParams {}
}

export const profileRoutes: Routes<ProfileRouteParams> = {
  profile: { tab: 'profileTab' },
};
