import type { ProductCard } from '../catalog-data/products/product.schema';
import type { Section } from '../catalog-data/sections/section.schema';
import type { Routes } from '../routing/route.types';

type FavoritesRouteParams = {
  favoritesScreen: undefined;
  selectFavoriteSizes: { product: ProductCard };
  subscribeSuccessScreen: {
    screenType: 'favorites' | 'product';
    productSizes: string[];
    selectedSizes: string[];
    section?: Section;
    gender: string;
  };
};

declare module '../routing/route.types' {
  interface RouteParams extends FavoritesRouteParams {}
}

export const favoritesRoutes: Routes<FavoritesRouteParams> = {
  favoritesScreen: { tab: 'favorite' },
  selectFavoriteSizes: { presentation: 'modal' },
  subscribeSuccessScreen: { presentation: 'sheet' },
};
