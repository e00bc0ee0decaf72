import { createContext } from 'react';
import type { StoreApi } from 'zustand';
import type { AppContext } from '../../core/stores/app.provider';
import { createAccessor, makeStore, type Store } from '../../core/stores/store';
import { createStoreProvider } from '../../core/stores/store-provider';
import type { City, CityMapEntry } from './city.schema';

/** The cities by `linkUnique`, and all `linkUnique` values, sorted by the names of the cities. */
type Cities = { cities: Record<string, City>; citiesList: string[] };

export type CitiesContext = Cities & {
  citiesMapList: CityMapEntry[];
  getCities: () => Promise<Cities>;
  getCitiesMap: () => Promise<{ citiesMapList: CityMapEntry[] }>;
};
export type CitiesStore = Store<CitiesContext, AppContext>;

export const citiesContext = createContext<StoreApi<CitiesContext> | null>(null);
citiesContext.displayName = 'citiesContext';
export const useCitiesContext = createAccessor(citiesContext);

export const createCitiesStore = (app: AppContext) =>
  makeStore<CitiesContext, AppContext>(app, (store) => ({
    cities: {},
    citiesList: [],
    citiesMapList: [],
    getCities: app.loadMethod(() => import('./getCities.method'), store),
    // Nobody calls this yet.
    getCitiesMap: app.loadMethod(() => import('./getCitiesMap.method'), store),
  }));

export const CitiesProvider = createStoreProvider(citiesContext, createCitiesStore);
