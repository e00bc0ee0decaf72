import { createContext } from 'react';
import type { StoreApi } from 'zustand';
import type { AppContext } from '../stores/app.provider';
import { createAccessor, makeStore, type Store } from '../stores/store';
import { createStoreProvider } from '../stores/store-provider';
import { defaultGender, type CatalogueGender } from '../user/user.constants';
import type { MobileVersions, Settings, SettingsSwitches } from './settings.schema';

/** How many columns a list of goods has. */
export enum CatalogView {
  OneColumn = 1,
  TwoColumn = 2,
}

type ViewState = {
  /** Null until the customer chooses: then a list has two. */
  selectedCatalogView: CatalogView | null;
  /** The gender for which the catalogue is shown. */
  mobileViewGender: CatalogueGender;
  /** Grows each time that it is set, also to what it was. */
  viewGenderChoices: number;
  /** Whether the version has been asked for since the start or the last change of customer. */
  isAppVersionChecked: boolean;
};

export type SettingsContext = ViewState & {
  /** Empty until the first answer. */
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

/** Whether the server has turned a part of the app on. Until its first answer everything is off. */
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
