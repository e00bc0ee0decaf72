import type { ReactNode } from 'react';
import { SearchRow, SearchSection } from '../screen/search-section';
import { getRowKey, type SearchSuggestion } from '../store/search.model';

type AutocompleteTipsBlockProps<Entry> = {
  data: Entry[];
  title?: string;
  /** Shown at the end of each row. */
  icon: ReactNode;
  onPress: (entry: Entry) => void;
  testID: string;
};

export function AutocompleteTipsBlock<Entry extends SearchSuggestion>({
  data,
  icon,
  onPress,
  ...section
}: AutocompleteTipsBlockProps<Entry>) {
  if (data.length === 0) return null;
  return (
    <SearchSection {...section}>
      {data.map((entry, place) => (
        <SearchRow key={getRowKey(entry, place)} text={entry.name} icon={icon} onPress={() => onPress(entry)} />
      ))}
    </SearchSection>
  );
}
