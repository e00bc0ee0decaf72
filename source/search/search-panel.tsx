import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { indent } from '../components/style.constants';
import { keyboard } from '../platform/keyboard';

/** Scrolls its last row above the keyboard, and lets a tap act at once instead of only closing the keyboard. */
export function SearchPanel({ children, testID }: PropsWithChildren<{ testID?: string }>) {
  const covered = keyboard.useCoveredHeight();
  return (
    <ScrollView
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
