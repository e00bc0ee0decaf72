import { memo } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { DEFAULT_FILTER_PARAMS } from '../../routing/filter-params.model';
import { useNavigation, useRouteName } from '../../routing/navigation.model';
import type { RouteParams } from '../../routing/route.types';
import { Icon } from '../icons/icon';
import { color, indent, pressableStyle } from '../theme/style.constants';
import { useColorValue } from '../theme/theme.provider';
import { HEADER_TOUCH_SIZE } from './use-safe-area-indents';

export type SearchParams = Partial<RouteParams['searchScreen']>;
type SearchButtonProps = { customSearchParams?: SearchParams; fill?: string };

/** The search opens in the customer's current tab, if that tab has its own search screen. */
function getSearchRoute(from?: string) {
  if (from === 'productList') return 'searchScreenFromCatalog';
  return from === 'favoritesScreen' ? 'searchScreenFromFavorite' : 'searchScreen';
}

export const SearchButton = memo<SearchButtonProps>(function SearchButton({ customSearchParams, fill }) {
  const { i18n } = useLocalesContext();
  const ink = useColorValue(color.dark, color.white);
  const { navigate } = useNavigation();
  const searchRoute = getSearchRoute(useRouteName());
  const title = i18n._('2rMMqo'); // Пошук

  return (
    <Pressable
      role="button"
      aria-label={title}
      testID="search-button"
      onPress={() =>
        navigate(searchRoute, { headerTitle: title, filterParams: DEFAULT_FILTER_PARAMS, ...customSearchParams })
      }
      style={(state) => [styles.button, pressableStyle(state)]}
    >
      <Icon name="search" width={20} height={20} fill={fill ?? ink} />
    </Pressable>
  );
});

const styles = StyleSheet.create({
  button: {
    justifyContent: 'center',
    height: HEADER_TOUCH_SIZE,
    marginHorizontal: -indent.medial,
    paddingLeft: indent.medial,
    paddingRight: indent.default,
  },
});
