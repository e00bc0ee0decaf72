import { createContext } from 'react';
import type { StoreApi } from 'zustand';
import type { AppContext } from '../../core/stores/app.provider';
import { createAccessor, makeStore, type Store } from '../../core/stores/store';
import { createStoreProvider } from '../../core/stores/store-provider';
import type { Technology } from './dictionaries.schema';

type Technologies = { technologies: Record<string, Technology>; technologiesList: number[] };
/** Both fields are null until the technologies have been loaded. */
type HeldTechnologies = { [Key in keyof Technologies]: Technologies[Key] | null };

export type TechnologyContext = HeldTechnologies & { getTechnologies: () => Promise<Technologies> };
export type TechnologyStore = Store<TechnologyContext, AppContext>;

export const technologyContext = createContext<StoreApi<TechnologyContext> | null>(null);
technologyContext.displayName = 'technologyContext';
export const useTechnologyContext = createAccessor(technologyContext);

export const createTechnologyStore = (app: AppContext) =>
  makeStore<TechnologyContext, AppContext>(app, (store) => ({
    technologies: null,
    technologiesList: null,
    getTechnologies: app.loadMethod(() => import('./getTechnologies.method'), store),
  }));

export const TechnologyProvider = createStoreProvider(technologyContext, createTechnologyStore);
