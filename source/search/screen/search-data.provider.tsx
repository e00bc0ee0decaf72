import { createContext, useEffect, useLayoutEffect, useState, type PropsWithChildren } from 'react';
import type { StoreApi } from 'zustand';
import { brandsContext } from '../../catalog-data/brands/brands.provider';
import { DEFAULT_PRODUCT_DATA } from '../../catalog-data/products/product.constants';
import { sectionsContext } from '../../catalog-data/sections/sections.provider';
import { useScreenToasts } from '../../components/toasts/use-screen-toasts';
import { createAccessor, useRequiredContext } from '../../core/stores/store';
import { useNavigation } from '../../routing/navigation.model';
import type { SearchScreenProps } from '../search.routes';
import { useSearch } from '../store/search.provider';
import { createSearchDataStore, type SearchData } from './search-data.store';

export const SearchDataContext = createContext<StoreApi<SearchData> | null>(null);
SearchDataContext.displayName = 'SearchDataContext';
export const useSearchDataContext = createAccessor(
  SearchDataContext,
  'useSearchDataContext must be used within an SearchDataProvider',
);

/** Creates a search screen's store, and connects it to the screen's route and to the app's stores. */
export function SearchDataProvider({ route, navigation, children }: PropsWithChildren<SearchScreenProps>) {
  const { navigate } = useNavigation();
  const brands = useRequiredContext(brandsContext);
  const sections = useRequiredContext(sectionsContext);
  const operations = {
    ...useScreenToasts(),
    search: useSearch((store) => store.search),
    addSearchQuery: useSearch((store) => store.addSearchQuery),
  };

  const [store] = useState(() =>
    createSearchDataStore({
      ...operations,
      getDictionaries: () => ({ brands: brands.getState().brands, sections: sections.getState().sections }),
      writeRoute: (filterParams) => navigation.setParams({ filterParams }),
      isInFront: () => navigation.isFocused(),
      openProduct: (product) =>
        navigate('product', { product: { ...DEFAULT_PRODUCT_DATA, ...product }, unique: product.unique }),
    }),
  );
  const { report } = store.getState();
  const { filterParams, animationDisabled } = route.params;

  // A layout effect, because it runs before the first frame. Otherwise, a screen that is opened with a text would
  // briefly show the history.
  useLayoutEffect(() => void report({ type: 'routeChanged', filterParams }), [report, filterParams]);
  useEffect(() => () => void report({ type: 'closed' }), [report]);
  useEffect(() => {
    if (animationDisabled) navigation.setParams({ animationDisabled: false });
  }, [animationDisabled, navigation]);

  return <SearchDataContext.Provider value={store}>{children}</SearchDataContext.Provider>;
}
