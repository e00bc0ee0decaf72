import { accountRoutes } from '../account/account.routes';
import { cartRoutes } from '../cart/cart.routes';
import { catalogRoutes } from '../catalog/catalog.routes';
import { checkoutRoutes } from '../checkout/checkout.routes';
import { favoritesRoutes } from '../favorites/favorites.routes';
import { filtersRoutes } from '../filters/filters.routes';
import { indexRoutes } from '../index/index.routes';
import { ordersRoutes } from '../orders/orders.routes';
import { productRoutes } from '../product/product.routes';
import { profileRoutes } from '../profile/profile.routes';
import type { RouteParams, Routes, RouteTable } from '../routing/route.types';
import { scannerRoutes } from '../scanner/scanner.routes';
import { searchRoutes } from '../search/search.routes';
import { settingsRoutes } from '../settings/settings.routes';
import { stickerPromoRoutes } from '../sticker-promo/sticker-promo.routes';

declare module '../routing/route.types' {
  interface RouteParams {
    maintenance: undefined;
    gallery: undefined;
  }
}

export const routes: Omit<Routes<RouteParams>, 'gallery'> & RouteTable = {
  ...accountRoutes,
  ...cartRoutes,
  ...catalogRoutes,
  ...checkoutRoutes,
  ...favoritesRoutes,
  ...filtersRoutes,
  ...indexRoutes,
  ...ordersRoutes,
  ...productRoutes,
  ...profileRoutes,
  ...scannerRoutes,
  ...searchRoutes,
  ...settingsRoutes,
  ...stickerPromoRoutes,
  maintenance: {
    presentation: 'card',
    screen: () => import('./gates/maintenance.screen').then((file) => file.MaintenanceScreen),
  },
  // Customers' builds don't include the gallery. The condition is written out, so that the bundler can leave the code
  // out. It checks `__DEV__` because every release build for phones is for customers.
  ...((__DEV__ || process.env.EXPO_OS === 'web') &&
    process.env.EXPO_PUBLIC_BUILD_ENV !== 'production' && {
      gallery: { presentation: 'card', screen: () => import('../gallery/gallery.screen').then((file) => file.default) },
    }),
};
