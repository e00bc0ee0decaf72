import { createContext } from 'react';
import type { StoreApi } from 'zustand';
import type { AppContext } from '../../core/stores/app.provider';
import { createAccessor, makeStore, type Store } from '../../core/stores/store';
import { createStoreProvider } from '../../core/stores/store-provider';
import type { Section, SectionAmount } from './section.schema';

type Sections = {
  sections: Record<string, Section>;
  /** The first-level sections, each followed by its direct children. Deeper sections are only in `sections`. */
  sectionsList: number[];
};
type SectionsByBrand = {
  /** By the brand's slug, followed by "-" and the gender if the request was for a single gender. */
  sectionsByBrandKey: Record<string, { sectionsByBrand: Record<string, SectionAmount>; sectionsByBrandList: number[] }>;
};
type SectionsBySeason = { sectionsBySeason: SectionAmount[] };

export type SectionsContext = Sections &
  SectionsByBrand &
  SectionsBySeason & {
    getSections: () => Promise<Sections>;
    getSectionsByBrand: (brandUnique: string, gender?: string) => Promise<SectionsByBrand>;
    getSectionsBySeason: (seasonUnique: string, gender: string) => Promise<SectionsBySeason>;
  };
export type SectionsStore = Store<SectionsContext, AppContext>;

export const sectionsContext = createContext<StoreApi<SectionsContext> | null>(null);
sectionsContext.displayName = 'sectionsContext';
export const useSectionsContext = createAccessor(sectionsContext);

export const createSectionsStore = (app: AppContext) =>
  makeStore<SectionsContext, AppContext>(app, (store) => ({
    sections: {},
    sectionsList: [],
    sectionsByBrandKey: {},
    sectionsBySeason: [],
    getSections: app.loadMethod(() => import('./getSections.method'), store),
    // Nobody calls these yet.
    getSectionsByBrand: app.loadMethod(() => import('./getSectionsByBrand.method'), store),
    getSectionsBySeason: app.loadMethod(() => import('./getSectionsBySeason.method'), store),
  }));

export const SectionsProvider = createStoreProvider(sectionsContext, createSectionsStore);
