import type { ProductListParams } from '../catalog/catalog.routes';
import type { RouteName, Routes } from '../routing/route.types';

type FiltersRouteParams = {
  filtersModal: Pick<ProductListParams, 'filterParams' | 'activeSpecialCategory' | 'newArrivals' | 'outlet'> & {
    /** The route of the list that opened the filters. A new screen of this route replaces that list. */
    targetScreen: RouteName;
    searchQuery?: string;
  };
};

declare module '../routing/route.types' {
  interface RouteParams extends FiltersRouteParams {}
}

export const filtersRoutes: Routes<FiltersRouteParams> = {
  filtersModal: { presentation: 'modal', screen: () => import('./filters.screen').then((file) => file.FiltersScreen) },
};
