import { useCallback } from 'react';
import { Keyboard } from 'react-native';
import { appConfig } from '../../core/config';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useBrowserOffer } from '../../routing/links/browser-offer';
import { getFilterObject } from '../../routing/links/url-router';
import { useNavigation } from '../../routing/navigation.model';
import type { Destination } from '../../routing/route.types';
import { useSearchDataContext } from '../screen/search-data.provider';
import type { SearchScreenProps } from '../search.routes';
import type { LinkSuggestion } from '../store/search.model';
import { useSearch } from '../store/search.provider';

const toSiteAddress = (link: string) => `${appConfig.appUrl.replace(/\/+$/, '')}/${link.replace(/^\/+/, '')}`;

/** Returns the function for a tap on a category, a brand or a popular query. */
export function useFollowSuggestion(ownRoute: SearchScreenProps['navigation']) {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const offerToBrowser = useBrowserOffer();
  const addSearchQuery = useSearch((store) => store.addSearchQuery);
  const report = useSearchDataContext((data) => data.report);

  return useCallback(
    ({ link, name }: LinkSuggestion) => {
      const { screen, data: filterParams } = getFilterObject(link);
      const headerTitle = name || i18n._('C+RkG0'); // Список товарів
      if (name) addSearchQuery(name);
      Keyboard.dismiss();

      if (!screen) {
        offerToBrowser(toSiteAddress(link));
      } else if (screen === 'searchScreen') {
        ownRoute.setParams({ headerTitle });
        void report({ type: 'searchLinkTapped', filterParams });
      } else {
        const { sections, genders } = filterParams;
        // A product list reads the link's data from `filterParams`. Any other screen expects each value, such as a
        // product's slug, as a separate parameter.
        const own = screen === 'productList' ? { sections, genders } : filterParams;
        navigate(...([screen, { ...own, headerTitle, filterParams }] as Destination));
      }
    },
    [i18n, navigate, offerToBrowser, addSearchQuery, report, ownRoute],
  );
}
