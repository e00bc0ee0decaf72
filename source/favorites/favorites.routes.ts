import type { ProductCard } from '../catalog-data/product.schema';
import type { Section } from '../catalog-data/section.schema';
import type { Routes } from '../navigation/navigation.model';

export type FavoritesRouteParams = {
  favoritesScreen: undefined;
  selectFavoriteSizes: { product: ProductCard };
  subscribeSuccessScreen: {
    screenType: 'favorites' | 'product';
    productSizes: ProductCard['sizes'];
    selectedSizes: string[];
    section?: Section;
    gender: string;
  };
};

export const favoritesRoutes: Routes<FavoritesRouteParams> = {
  favoritesScreen: { tab: 'favorite' },
  selectFavoriteSizes: { presentation: 'modal' },
  subscribeSuccessScreen: { presentation: 'sheet' },
};
