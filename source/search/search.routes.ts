import type { FilterParams } from '../routing/filter-params.model';
import type { Routes, ScreenProps } from '../routing/route.types';

type SearchScreenParams = {
  /** The filters of the search. `sq` is the text to search for. */
  filterParams: FilterParams;
  headerTitle?: string;
  /** Where the header's back arrow leads. */
  prevScreen?: 'productList' | 'favoritesScreen';
  animationDisabled?: boolean;
};

type SearchRouteParams = {
  searchScreen: SearchScreenParams;
  searchScreenFromFavorite: SearchScreenParams;
  searchScreenFromCatalog: SearchScreenParams;
};

export type SearchScreenProps = ScreenProps<keyof SearchRouteParams>;

const screen = () => import('./screen/search.screen').then((file) => file.SearchScreen);

declare module '../routing/route.types' {
  interface RouteParams extends SearchRouteParams {}
}

export const searchRoutes: Routes<SearchRouteParams> = {
  searchScreen: { tab: 'indexTab', isList: true, screen },
  searchScreenFromFavorite: { tab: 'favorite', screen },
  searchScreenFromCatalog: { tab: 'catalogTab', screen },
};
