import type { Routes } from '../navigation/navigation.model';

export type StickerPromoRouteParams = {
  stickerPromoModal: { type: 'preview' | 'event' };
};

export const stickerPromoRoutes: Routes<StickerPromoRouteParams> = {
  stickerPromoModal: { presentation: 'fade' },
};
