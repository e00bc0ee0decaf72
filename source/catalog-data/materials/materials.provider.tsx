import { createContext } from 'react';
import type { StoreApi } from 'zustand';
import type { AppContext } from '../../core/stores/app.provider';
import { createAccessor, makeStore, type Store } from '../../core/stores/store';
import { createStoreProvider } from '../../core/stores/store-provider';
import type { Material } from './material.schema';

type Materials = { materials: Record<string, Material>; materialsList: number[] };

export type MaterialsContext = Materials & { getMaterials: () => Promise<Materials> };
export type MaterialsStore = Store<MaterialsContext, AppContext>;

export const materialsContext = createContext<StoreApi<MaterialsContext> | null>(null);
materialsContext.displayName = 'materialsContext';
export const useMaterialsContext = createAccessor(materialsContext);

export const createMaterialsStore = (app: AppContext) =>
  makeStore<MaterialsContext, AppContext>(app, (store) => ({
    materials: {},
    materialsList: [],
    getMaterials: app.loadMethod(() => import('./getMaterials.method'), store),
  }));

export const MaterialsProvider = createStoreProvider(materialsContext, createMaterialsStore);
