import type { PropsWithChildren, ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { font, indent, pressableStyle } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';

type SearchSectionProps = PropsWithChildren<{
  title?: string;
  /** Shown at the other end of the title's row. */
  action?: ReactNode;
  testID: string;
}>;

/** Rows on one rounded card. */
export function SearchSection({ title, action, testID, children }: SearchSectionProps) {
  const styles = useSearchModuleStyles();
  return (
    <View testID={testID} style={styles.section}>
      {!!title && (
        <View style={styles.header}>
          <Text role="heading" aria-level={2} style={styles.title}>
            {title}
          </Text>
          {action}
        </View>
      )}
      <View style={styles.rows}>{children}</View>
    </View>
  );
}

type SearchRowProps = { text: string; icon?: ReactNode; onPress: () => void };

export function SearchRow({ text, icon, onPress }: SearchRowProps) {
  const styles = useSearchModuleStyles();
  return (
    <Pressable
      role="button"
      testID="search-row"
      onPress={() => onPress()}
      style={(state) => [styles.row, pressableStyle(state)]}
    >
      <Text numberOfLines={1} style={styles.text}>
        {text}
      </Text>
      {icon}
    </Pressable>
  );
}

export const ROW_HEIGHT = 40;

export const useSearchModuleStyles = createStyle(({ tone }) => ({
  section: { gap: indent.medial, paddingHorizontal: indent.medial },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: indent.doubleMiddle,
  },
  title: { fontSize: font.pastDefaultFont, fontWeight: '700', color: tone.ink },
  // The background is visible between the rows as a dividing line.
  rows: { gap: 1, borderRadius: indent.medial, overflow: 'hidden' },
  row: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: indent.doubleMiddle,
    minHeight: ROW_HEIGHT,
    paddingHorizontal: indent.doubleMiddle,
    backgroundColor: tone.block,
  },
  text: { flex: 1, fontSize: font.defaultFont, color: tone.ink },
}));
