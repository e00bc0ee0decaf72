import { accountRoutes, type AccountRouteParams } from '../account/account.routes';
import { cartRoutes, type CartRouteParams } from '../cart/cart.routes';
import { catalogRoutes, type CatalogRouteParams } from '../catalog/catalog.routes';
import { checkoutRoutes, type CheckoutRouteParams } from '../checkout/checkout.routes';
import { favoritesRoutes, type FavoritesRouteParams } from '../favorites/favorites.routes';
import { filtersRoutes, type FiltersRouteParams } from '../filters/filters.routes';
import { indexRoutes, type IndexRouteParams } from '../index/index.routes';
import { ordersRoutes, type OrdersRouteParams } from '../orders/orders.routes';
import { productRoutes, type ProductRouteParams } from '../product/product.routes';
import { profileRoutes, type ProfileRouteParams } from '../profile/profile.routes';
import { scannerRoutes, type ScannerRouteParams } from '../scanner/scanner.routes';
import { searchRoutes, type SearchRouteParams } from '../search/search.routes';
import { settingsRoutes, type SettingsRouteParams } from '../settings/settings.routes';
import { stickerPromoRoutes, type StickerPromoRouteParams } from '../sticker-promo/sticker-promo.routes';
import type { Routes } from './route.types';

/** The parameters of every route, by its name. */
export type RouteParams = AccountRouteParams &
  CartRouteParams &
  CatalogRouteParams &
  CheckoutRouteParams &
  FavoritesRouteParams &
  FiltersRouteParams &
  IndexRouteParams &
  OrdersRouteParams &
  ProductRouteParams &
  ProfileRouteParams &
  ScannerRouteParams &
  SearchRouteParams &
  SettingsRouteParams &
  StickerPromoRouteParams & { maintenance: undefined; gallery: undefined };

export const routes: Omit<Routes<RouteParams>, 'gallery'> & Partial<Routes<RouteParams>> = {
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
    screen: () => import('./maintenance.screen').then((file) => file.MaintenanceScreen),
  },
  // Written out, so that the bundler leaves the gallery out of the customers' build.
  ...(process.env.EXPO_PUBLIC_BUILD_ENV !== 'production' && {
    gallery: { presentation: 'card', screen: () => import('../gallery/gallery.screen').then((file) => file.default) },
  }),
};
