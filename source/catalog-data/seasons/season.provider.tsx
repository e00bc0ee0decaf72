import { createContext } from 'react';
import type { StoreApi } from 'zustand';
import type { AppContext } from '../../core/stores/app.provider';
import { createAccessor, makeStore, type Store } from '../../core/stores/store';
import { createStoreProvider } from '../../core/stores/store-provider';
import type { Season, SeasonShort } from './season.schema';

type Seasons = { seasons: Record<string, SeasonShort>; seasonsList: number[] };

export type SeasonContext = Seasons & {
  /** The season that was requested last. */
  season: Season | null;
  getSeasons: () => Promise<Seasons>;
  getSeason: (seasonUnique: string) => Promise<{ season: Season }>;
};
export type SeasonStore = Store<SeasonContext, AppContext>;

export const seasonContext = createContext<StoreApi<SeasonContext> | null>(null);
seasonContext.displayName = 'seasonContext';
export const useSeasonContext = createAccessor(seasonContext);

export const createSeasonStore = (app: AppContext) =>
  makeStore<SeasonContext, AppContext>(app, (store) => ({
    seasons: {},
    seasonsList: [],
    season: null,
    getSeasons: app.loadMethod(() => import('./getSeasons.method'), store),
    // Nobody calls this yet.
    getSeason: app.loadMethod(() => import('./getSeason.method'), store),
  }));

export const SeasonProvider = createStoreProvider(seasonContext, createSeasonStore);
