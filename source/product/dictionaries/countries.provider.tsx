import { createContext } from 'react';
import type { StoreApi } from 'zustand';
import type { AppContext } from '../../core/stores/app.provider';
import { createAccessor, makeStore, type Store } from '../../core/stores/store';
import { createStoreProvider } from '../../core/stores/store-provider';
import type { Country } from './dictionaries.schema';

type Countries = { countries: Record<string, Country>; countriesList: number[] };

export type CountriesContext = Countries & { getCountries: () => Promise<Countries> };
export type CountriesStore = Store<CountriesContext, AppContext>;

export const countriesContext = createContext<StoreApi<CountriesContext> | null>(null);
countriesContext.displayName = 'countriesContext';
export const useCountriesContext = createAccessor(countriesContext);

export const createCountriesStore = (app: AppContext) =>
  makeStore<CountriesContext, AppContext>(app, (store) => ({
    countries: {},
    countriesList: [],
    getCountries: app.loadMethod(() => import('./getCountries.method'), store),
  }));

export const CountriesProvider = createStoreProvider(countriesContext, createCountriesStore);
