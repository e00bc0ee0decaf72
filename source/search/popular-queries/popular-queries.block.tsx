import { Icon } from '../../components/icons/icon';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { SearchRow, SearchSection } from '../screen/search-section';
import type { LinkSuggestion } from '../store/search.model';
import { isServerQuery } from './popular-queries.model';
import { usePopularQueries } from './use-popular-queries';

export function PopularQueriesBlock({ onPress }: { onPress: (entry: LinkSuggestion) => void }) {
  const { i18n } = useLocalesContext();
  const { popularQueriesList, createDataForLangLink } = usePopularQueries();
  if (popularQueriesList.length === 0) return null;

  return (
    <SearchSection testID="popular-queries" title={i18n._('INILcc') /* Найчастіше шукають */}>
      {popularQueriesList.map((entry) => {
        const { name, linkSourceSuggestion: link } = createDataForLangLink(entry);
        return (
          <SearchRow
            // A popular query and a best seller may have the same id.
            key={`${isServerQuery(entry) ? 'query' : 'product'} ${entry.id}`}
            text={name}
            icon={<Icon name="arrowRightRounded" width={12} height={12} />}
            onPress={() => onPress({ type: 'popular', link, name, unique: entry.unique })}
          />
        );
      })}
    </SearchSection>
  );
}
