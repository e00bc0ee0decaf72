import { useEffect, useRef, type ComponentRef, type PropsWithChildren } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { indent } from '../../components/theme/style.constants';
import { keyboard } from '../../platform/keyboard/keyboard';

type SearchPanelProps = PropsWithChildren<{
  /** The text that was searched for. When it changes, the panel scrolls back to the first row. */
  query?: string;
  testID?: string;
}>;

/**
 * A scroll view whose last row can be scrolled above the keyboard. A tap on a row takes effect immediately instead of
 * only closing the keyboard.
 */
export function SearchPanel({ children, query, testID }: SearchPanelProps) {
  const covered = keyboard.useCoveredHeight();
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  useEffect(() => {
    scroller.current?.scrollTo({ y: 0, animated: false });
  }, [query]);

  return (
    <ScrollView
      ref={scroller}
      testID={testID}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.content, { paddingBottom: indent.default + covered }]}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { gap: indent.default, paddingTop: indent.medial } });
