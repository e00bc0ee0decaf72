import type { Routes } from '../routing/route.types';

type StickerPromoRouteParams = {
  stickerPromoModal: { type: 'preview' | 'event' };
};

declare module '../routing/route.types' {
  interface RouteParams extends StickerPromoRouteParams {}
}

export const stickerPromoRoutes: Routes<StickerPromoRouteParams> = {
  stickerPromoModal: { presentation: 'fade' },
};
