import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import type { Drawing } from '../../components/icons/drawing';
import { color, font, GLOBAL_STYLES, indent, lineHeight } from '../../components/theme/style.constants';
import { FlexibleDrawing } from './flexible-drawing';

export type Lettering = {
  drawing: Drawing;
  /** The words that the drawing shows. */
  words: string;
  /** A text below the drawing, in the app's own font. */
  note?: string;
};

type LetteringViewProps = { lettering: Lettering; style: StyleProp<ViewStyle> };

/** If space is scarce, as above a keyboard, the drawing shrinks and the note keeps its size. */
export const LetteringView = ({ lettering: { drawing, words, note }, style }: LetteringViewProps) => (
  <View style={[styles.lettering, style]}>
    <View role="img" aria-label={words} collapsable={false} style={GLOBAL_STYLES.flex}>
      <FlexibleDrawing drawing={drawing} />
    </View>
    {note && <Text style={styles.note}>{note}</Text>}
  </View>
);

const styles = StyleSheet.create({
  lettering: { flexShrink: 1, gap: indent.doubleMiddle },
  note: { fontSize: font.pastDefaultFont, lineHeight: lineHeight.pastDefault, textAlign: 'center', color: color.white },
});
