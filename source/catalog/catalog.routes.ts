import type { FilterParams } from '../components/filter-params.model';
import type { CatalogueGender } from '../core/user.constants';
import type { Routes } from '../navigation/navigation.model';

export type ProductListParams = {
  filterParams: FilterParams;
  headerTitle?: string;
  outlet?: boolean;
  newArrivals?: boolean;
  activeSpecialCategory?: 'default' | 'new' | 'outlet';
  /** Where the header's back arrow leads. */
  prevScreen?: 'indexTab' | 'favoritesScreen' | 'basket';
  animationDisabled?: boolean;
};

/** Each filter has a list of its own. */
export const getStackScreenIds = {
  productList: ({ params }: { params: ProductListParams }) => JSON.stringify(params.filterParams),
};

export type CatalogRouteParams = {
  initialCatalogScreen: undefined;
  subcategoryCatalogScreen: { gender: CatalogueGender; sectionId: number; headerTitle: string };
  brandsScreen: { gender?: CatalogueGender } | undefined;
  productList: ProductListParams;
  productListFromBasket: ProductListParams;
  productListFromNotification: ProductListParams;
  productListRootScreen: ProductListParams;
  productListFromHost: ProductListParams;
};

export const catalogRoutes: Routes<CatalogRouteParams> = {
  initialCatalogScreen: { tab: 'catalogTab' },
  subcategoryCatalogScreen: { tab: 'catalogTab' },
  brandsScreen: { tab: 'catalogTab' },
  productList: { tab: 'catalogTab', isList: true, getId: getStackScreenIds.productList },
  productListFromBasket: { tab: 'cartTab', isList: true },
  productListFromNotification: { tab: 'profileTab', isList: true },
  productListRootScreen: { presentation: 'card', isList: true, hasPiles: true },
  productListFromHost: { presentation: 'fade', hasPiles: true },
};
