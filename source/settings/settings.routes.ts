import type { CatalogueGender } from '../core/user/user.constants';
import type { Routes } from '../routing/route.types';

type SettingsRouteParams = {
  settingsScreen: undefined;
  supportScreen: undefined;
  bankCardScreen: undefined;
  selectScreen: { title: string; options: { label: string; value: string }[]; value?: string };
  profileSettingScreen: { registrationVirtualDk?: boolean } | undefined;
  staticPage: { unique: string; title?: string };
  confirmDeleteProfile: undefined;
  confirmClearLocalStorage: undefined;
  subscriptionsSettingsScreen: undefined;
  addSubscriptionScreen: { sectionId: number; gender: CatalogueGender };
};

declare module '../routing/route.types' {
  interface RouteParams extends SettingsRouteParams {}
}

export const settingsRoutes: Routes<SettingsRouteParams> = {
  settingsScreen: { presentation: 'card' },
  supportScreen: { presentation: 'card' },
  bankCardScreen: { presentation: 'card' },
  selectScreen: { presentation: 'card' },
  profileSettingScreen: { presentation: 'card' },
  staticPage: { presentation: 'modal' },
  confirmDeleteProfile: { presentation: 'modal' },
  confirmClearLocalStorage: { presentation: 'modal' },
  subscriptionsSettingsScreen: { presentation: 'modal' },
  addSubscriptionScreen: {
    presentation: 'modal',
    screen: () => import('./add-subscription.screen').then((file) => file.AddSubscriptionScreen),
  },
};
