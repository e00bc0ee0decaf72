import type { SelectOption } from '../components/forms/select-list';
import type { CatalogueGender } from '../core/user/user.constants';
import type { Routes } from '../routing/route.types';

type SettingsRouteParams = {
  settingsScreen: undefined;
  supportScreen: undefined;
  bankCardScreen: undefined;
  selectScreen: { title: string; options: SelectOption[]; value?: string };
  profileSettingScreen: { registrationVirtualDk?: boolean } | undefined;
  staticPage: { unique?: string; title?: string } | undefined;
  confirmDeleteProfile: undefined;
  confirmClearLocalStorage: undefined;
  subscriptionsSettingsScreen: undefined;
  addSubscriptionScreen: { sectionId: number; gender: CatalogueGender };
};

declare module '../routing/route.types' {
  interface RouteParams extends SettingsRouteParams {}
}

export const settingsRoutes: Routes<SettingsRouteParams> = {
  settingsScreen: {
    presentation: 'card',
    screen: () => import('./preferences/settings.screen').then((file) => file.SettingsScreen),
  },
  supportScreen: {
    presentation: 'card',
    screen: () => import('./support/support.screen').then((file) => file.SupportScreen),
  },
  bankCardScreen: {
    presentation: 'card',
    screen: () => import('./bank-card/bank-card.screen').then((file) => file.BankCardScreen),
  },
  selectScreen: {
    presentation: 'card',
    screen: () => import('./profile-form/select.screen').then((file) => file.SelectScreen),
  },
  profileSettingScreen: {
    presentation: 'card',
    screen: () => import('./profile-form/profile-setting.screen').then((file) => file.ProfileSettingScreen),
  },
  staticPage: {
    presentation: 'modal',
    screen: () => import('./support/static.screen').then((file) => file.AndroidStaticPagesScreen),
  },
  confirmDeleteProfile: {
    presentation: 'modal',
    screen: () => import('./confirm/confirm-delete-profile.screen').then((file) => file.ConfirmDeleteProfileScreen),
  },
  confirmClearLocalStorage: {
    presentation: 'modal',
    screen: () => import('./confirm/confirm-clear-storage.screen').then((file) => file.ConfirmClearStorageScreen),
  },
  subscriptionsSettingsScreen: {
    presentation: 'modal',
    screen: () =>
      import('./subscriptions/subscriptions-settings.screen').then((file) => file.SubscriptionsSettingsScreen),
  },
  addSubscriptionScreen: {
    presentation: 'modal',
    screen: () => import('./subscriptions/add-subscription.screen').then((file) => file.AddSubscriptionScreen),
  },
};
