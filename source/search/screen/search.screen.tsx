import { AppScreen } from '../../components/frame/app-screen';
import { SCREEN_EDGES } from '../../components/frame/screen-edges.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { DEFAULT_FILTER_PARAMS } from '../../routing/filter-params.model';
import { useNavigation } from '../../routing/navigation.model';
import type { SearchScreenProps } from '../search.routes';
import { SearchContent } from './search-content.block';
import { SearchDataProvider, useSearchDataContext } from './search-data.provider';
import { SearchInputBlock } from './search-input.block';
import { areResultsShown } from './search-state.model';

export function SearchScreen(props: SearchScreenProps) {
  return (
    <SearchDataProvider {...props}>
      <ScreenContainer {...props} />
    </SearchDataProvider>
  );
}

function ScreenContainer(props: SearchScreenProps) {
  const { i18n } = useLocalesContext();
  const { goBack, navigate } = useNavigation();
  const hasResults = useSearchDataContext(({ state }) => areResultsShown(state));
  const { prevScreen } = props.route.params;

  const leave = () => {
    goBack();
    if (prevScreen === 'productList') navigate(prevScreen, { filterParams: DEFAULT_FILTER_PARAMS });
    if (prevScreen === 'favoritesScreen') navigate(prevScreen);
  };

  return (
    <AppScreen
      title={hasResults ? i18n._('N8fkjj') /* Результати пошуку */ : i18n._('2rMMqo') /* Пошук */}
      customGoBackAction={leave}
      edges={SCREEN_EDGES.top}
    >
      <SearchInputBlock />
      <SearchContent {...props} />
    </AppScreen>
  );
}
