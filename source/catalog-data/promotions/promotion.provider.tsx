import { createContext } from 'react';
import type { StoreApi } from 'zustand';
import type { AppContext } from '../../core/stores/app.provider';
import { createAccessor, makeStore, type Store } from '../../core/stores/store';
import { createStoreProvider } from '../../core/stores/store-provider';
import type { Promotion } from './promotion.schema';

/** The current promotions, in the server's sequence. */
type Promotions = { promotions: Record<string, Promotion>; promotionsList: number[] };

export type PromotionsContext = Promotions & {
  /** The promotion that was requested last. */
  promotion: Promotion | null;
  getPromotions: () => Promise<Promotions>;
  getPromotion: (promotionUnique: string) => Promise<{ promotion: Promotion }>;
};
export type PromotionsStore = Store<PromotionsContext, AppContext>;

export const promotionsContext = createContext<StoreApi<PromotionsContext> | null>(null);
promotionsContext.displayName = 'promotionsContext';
export const usePromotionsContext = createAccessor(promotionsContext);

export const createPromotionsStore = (app: AppContext) =>
  makeStore<PromotionsContext, AppContext>(app, (store) => ({
    promotions: {},
    promotionsList: [],
    promotion: null,
    getPromotions: app.loadMethod(() => import('./getPromotions.method'), store),
    getPromotion: app.loadMethod(() => import('./getPromotion.method'), store),
  }));

export const PromotionsProvider = createStoreProvider(promotionsContext, createPromotionsStore);
