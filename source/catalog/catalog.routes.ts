import type { SpecialCategory } from '../catalog-data/filter/filter-query.model';
import type { FilterParams } from '../routing/filter-params.model';
import type { Routes } from '../routing/route.types';

/** The genders by which customers browse the catalogue, in display order. */
export const GENDERS = ['male', 'female', 'child'] as const;
export type Gender = (typeof GENDERS)[number];

export type ProductListParams = {
  filterParams: FilterParams;
  headerTitle?: string;
  outlet?: boolean;
  newArrivals?: boolean;
  activeSpecialCategory?: SpecialCategory;
  /** Where the header's back arrow leads. */
  prevScreen?: 'indexTab' | 'favoritesScreen' | 'basket';
  animationDisabled?: boolean;
};

/** Product lists with different filters count as different screens. */
export const getStackScreenIds = {
  productList: ({ params }: { params: ProductListParams }) => JSON.stringify(params.filterParams),
};

export type CatalogRouteParams = {
  initialCatalogScreen: undefined;
  subcategoryCatalogScreen: { gender: Gender; sectionId: number; headerTitle: string };
  brandsScreen: { gender?: Gender } | undefined;
  productList: ProductListParams;
  productListFromBasket: ProductListParams;
  productListFromNotification: ProductListParams;
  productListRootScreen: ProductListParams;
  productListFromHost: ProductListParams;
};

export type ProductListRoute = Extract<keyof CatalogRouteParams, `productList${string}`>;

const list = () => import('./list/products-list.screen').then((file) => file.ProductsListScreen);

declare module '../routing/route.types' {
  interface RouteParams extends CatalogRouteParams {}
}

export const catalogRoutes: Routes<CatalogRouteParams> = {
  initialCatalogScreen: {
    tab: 'catalogTab',
    screen: () => import('./menu/initial-catalog.screen').then((file) => file.InitialCatalogScreen),
  },
  subcategoryCatalogScreen: {
    tab: 'catalogTab',
    screen: () => import('./menu/subcategory-catalog.screen').then((file) => file.SubcategoryCatalogScreen),
  },
  brandsScreen: { tab: 'catalogTab', screen: () => import('./brands/brands.screen').then((file) => file.BrandsScreen) },
  productList: { tab: 'catalogTab', screen: list, isList: true, getId: getStackScreenIds.productList },
  productListFromBasket: { tab: 'cartTab', screen: list, isList: true },
  productListFromNotification: { tab: 'profileTab', screen: list, isList: true },
  productListRootScreen: { presentation: 'card', screen: list, isList: true, hasPiles: true },
  productListFromHost: { presentation: 'fade', screen: list, hasPiles: true },
};
