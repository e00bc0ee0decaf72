import type { Routes } from '../navigation/navigation.model';

export type ProfileRouteParams = {
  profile: { shouldOpenBarcode?: boolean } | undefined;
};

export const profileRoutes: Routes<ProfileRouteParams> = {
  profile: { tab: 'profileTab' },
};
