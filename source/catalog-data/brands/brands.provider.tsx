import { createContext } from 'react';
import type { StoreApi } from 'zustand';
import type { AppContext } from '../../core/stores/app.provider';
import { createAccessor, makeStore, type Store } from '../../core/stores/store';
import { createStoreProvider } from '../../core/stores/store-provider';
import type { BrandPage } from './brand-page.schema';
import type { Brand } from './brand.schema';

type Brands = { brands: Record<string, Brand>; brandsList: number[] };
/** The details of the brand that was requested last. */
type BrandDetails = {
  brand: BrandPage['brand'] | null;
  brandTechnologies: BrandPage['technologies'];
  brandProducts: BrandPage['products'];
};

export type BrandsContext = Brands &
  BrandDetails & {
    getBrands: () => Promise<Brands>;
    getBrand: (brandUnique: string) => Promise<BrandDetails>;
  };
export type BrandsStore = Store<BrandsContext, AppContext>;

export const brandsContext = createContext<StoreApi<BrandsContext> | null>(null);
brandsContext.displayName = 'brandsContext';
export const useBrandsContext = createAccessor(brandsContext);

export const createBrandsStore = (app: AppContext) =>
  makeStore<BrandsContext, AppContext>(app, (store) => ({
    brands: {},
    brandsList: [],
    brand: null,
    brandTechnologies: {},
    brandProducts: {},
    getBrands: app.loadMethod(() => import('./getBrands.method'), store),
    // Nobody calls this yet.
    getBrand: app.loadMethod(() => import('./getBrand.method'), store),
  }));

export const BrandsProvider = createStoreProvider(brandsContext, createBrandsStore);
