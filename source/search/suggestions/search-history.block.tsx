import { Pressable, Text, View } from 'react-native';
import { Icon } from '../../components/icons/icon';
import { font, HIT_SLOPS, indent, pressableStyle } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useSearchDataContext } from '../screen/search-data.provider';
import { ROW_HEIGHT, SearchRow, SearchSection } from '../screen/search-section';
import { useSearch } from '../store/search.provider';

export function SearchHistoryBlock() {
  const { i18n } = useLocalesContext();
  const styles = useStyles();
  const history = useSearch((store) => store.searchHistory);
  const deleteSearchQuery = useSearch((store) => store.deleteSearchQuery);
  const clearSearchQuery = useSearch((store) => store.clearSearchQuery);
  const report = useSearchDataContext((data) => data.report);
  if (history.length === 0) return null;

  const clearButton = (
    <Pressable
      role="button"
      hitSlop={HIT_SLOPS.middle}
      onPress={clearSearchQuery}
      style={(state) => [styles.clear, pressableStyle(state)]}
    >
      <Text style={styles.clearText}>{i18n._('yPhl7F') /* Очистити */}</Text>
    </Pressable>
  );

  return (
    <SearchSection testID="search-history" title={i18n._('N979ul') /* Історія пошуку */} action={clearButton}>
      {history.map((text) => (
        <HistoryItem
          key={text}
          value={text}
          onPress={() => void report({ type: 'historyTapped', text })}
          deleteHistory={() => deleteSearchQuery(text)}
        />
      ))}
    </SearchSection>
  );
}

type HistoryItemProps = { value: string; onPress: () => void; deleteHistory: () => void };

function HistoryItem({ value, onPress, deleteHistory }: HistoryItemProps) {
  const { i18n } = useLocalesContext();
  const styles = useStyles();
  return (
    <View style={styles.item}>
      <SearchRow text={value} onPress={onPress} />
      <Pressable
        role="button"
        aria-label={`${i18n._('3JzM8K') /* Видалити */}: ${value}`}
        testID="history-delete"
        onPress={deleteHistory}
        style={styles.cross}
      >
        <Icon name="cross" width={12} height={12} />
      </Pressable>
    </View>
  );
}

const useStyles = createStyle(({ tone }) => ({
  clear: {
    justifyContent: 'center',
    height: 29,
    paddingHorizontal: indent.doubleMiddle,
    borderWidth: 1,
    borderRadius: 50,
    borderColor: tone.border,
  },
  clearText: { fontSize: font.middleFont, color: tone.ink },
  item: { flexDirection: 'row', backgroundColor: tone.block },
  cross: { alignItems: 'flex-end', justifyContent: 'center', width: ROW_HEIGHT, paddingRight: indent.doubleMiddle },
}));
