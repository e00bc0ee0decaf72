import { useCallback } from 'react';
import { Keyboard } from 'react-native';
import { appConfig } from '../core/config';
import { useLocalesContext } from '../core/locales.provider';
import { useToaster } from '../core/toaster.provider';
import { getFilterObject, offerToBrowser, useNavigation, type Destination } from '../navigation/navigation.model';
import { useSearchDataContext } from './search-data.provider';
import type { LinkSuggestion } from './search.model';
import { useSearch } from './search.provider';
import type { SearchScreenProps } from './search.routes';

const toSiteAddress = (link: string) => `${appConfig.appUrl.replace(/\/+$/, '')}/${link.replace(/^\/+/, '')}`;

/** What a tap on a category, a brand or a popular query does. */
export function useFollowSuggestion(ownRoute: SearchScreenProps['navigation']) {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const warning = useToaster((toaster) => toaster.warning);
  const addSearchQuery = useSearch((store) => store.addSearchQuery);
  const report = useSearchDataContext((data) => data.report);

  return useCallback(
    ({ link, name }: LinkSuggestion) => {
      const { screen, data: filterParams } = getFilterObject(link);
      const headerTitle = name || i18n._('C+RkG0'); // Список товарів
      if (name) addSearchQuery(name);
      Keyboard.dismiss();

      if (!screen) {
        void offerToBrowser(toSiteAddress(link), i18n, () => warning(i18n._('rmXJga'))); // Не вдалось перейти за посиланням
      } else if (screen === 'searchScreen') {
        ownRoute.setParams({ headerTitle });
        void report({ type: 'searchLinkTapped', filterParams });
      } else {
        const { sections, genders } = filterParams;
        // A list reads its filter; any other screen needs what the link names, such as a product's slug.
        const own = screen === 'productList' ? { sections, genders } : filterParams;
        navigate(...([screen, { ...own, headerTitle, filterParams }] as Destination));
      }
    },
    [i18n, navigate, warning, addSearchQuery, report, ownRoute],
  );
}
