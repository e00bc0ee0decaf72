import { createContext } from 'react';
import type { StoreApi } from 'zustand';
import type { AppContext } from '../stores/app.provider';
import { createAccessor, makeStore, type Store } from '../stores/store';
import { createStoreProvider } from '../stores/store-provider';
import { defaultGender, type CatalogueGender } from '../user/user.constants';
import type { MobileVersions, Settings, SettingsSwitches } from './settings.schema';

/** How many columns a product list has. */
export enum CatalogView {
  OneColumn = 1,
  TwoColumn = 2,
}

type ViewState = {
  /** Null until the customer chooses a view. Until then, lists have two columns. */
  selectedCatalogView: CatalogView | null;
  /** The gender for which the catalogue is shown. */
  mobileViewGender: CatalogueGender;
  /** Counts how often `mobileViewGender` has been set, even if to the same value. */
  viewGenderChoices: number;
  /** Whether a version check has begun since the start of the app or the last change of session. */
  isAppVersionChecked: boolean;
};

export type SettingsContext = ViewState & {
  /** Empty until the settings have loaded for the first time. */
  settings: Partial<Settings>;
  mobileVersions: MobileVersions | null;
  getSettings: () => Promise<{ settings: Settings }>;
  getMobileVersions: () => Promise<{ mobileVersions: MobileVersions }>;
  setSelectedCatalogView: (view: ViewState['selectedCatalogView']) => void;
  setMobileViewGender: (gender: CatalogueGender) => void;
  setIsAppVersionChecked: (isChecked: boolean) => void;
};
export type SettingsStore = Store<SettingsContext, AppContext>;

export const settingsContext = createContext<StoreApi<SettingsContext> | null>(null);
settingsContext.displayName = 'settingsContext';
export const useSettingsContext = createAccessor(settingsContext);

/** Whether the server has turned on a feature of the app. All features are off until the settings have loaded. */
export const isSwitchedOn = (settings: Partial<Settings>, name: keyof SettingsSwitches) =>
  settings.value?.exist[name] === true;
export const useSettingsSwitch = (name: keyof SettingsSwitches) =>
  useSettingsContext(({ settings }) => isSwitchedOn(settings, name));

export const createSettingsStore = (app: AppContext) =>
  makeStore<SettingsContext, AppContext>(app, (store) => ({
    settings: {},
    mobileVersions: null,
    selectedCatalogView: null,
    mobileViewGender: defaultGender,
    viewGenderChoices: 0,
    isAppVersionChecked: false,
    getSettings: app.loadMethod(() => import('./getSettings.method'), store),
    getMobileVersions: app.loadMethod(() => import('./getMobileVersions.method'), store),
    setSelectedCatalogView: (selectedCatalogView) => store.setState({ selectedCatalogView }),
    setMobileViewGender: (mobileViewGender) =>
      store.setState(({ viewGenderChoices }) => ({ mobileViewGender, viewGenderChoices: viewGenderChoices + 1 })),
    setIsAppVersionChecked: (isAppVersionChecked) => store.setState({ isAppVersionChecked }),
  }));

export const SettingsProvider = createStoreProvider(settingsContext, createSettingsStore);
