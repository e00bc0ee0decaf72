import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { font, indent } from '../components/theme/style.constants';
import { useTone } from '../components/theme/theme.provider';

type SampleProps = {
  /** Names the variant or the state that is shown. */
  title: string;
  children: ReactNode;
  /** Side by side instead of one below the other. */
  row?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A component of the UI kit in one of its variants, with a caption. */
export function Sample({ title, children, row, style }: SampleProps) {
  return (
    <View style={styles.sample}>
      <Text style={[styles.title, { color: useTone().paleInk }]}>{title}</Text>
      <View style={[styles.content, row && styles.row, style]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  sample: { gap: indent.medial },
  title: { fontSize: font.smallFont },
  content: { gap: indent.doubleMiddle },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
});
