import type { Routes } from '../routing/route.types';
import type { Informer } from './informers.model';

type StickerPromoRouteParams = {
  stickerPromoModal: { type: Informer };
};

declare module '../routing/route.types' {
  interface RouteParams extends StickerPromoRouteParams {}
}

export const stickerPromoRoutes: Routes<StickerPromoRouteParams> = {
  stickerPromoModal: {
    presentation: 'fade',
    screen: () => import('./sticker-promo.modal').then((file) => file.StickerPromoModal),
  },
};
