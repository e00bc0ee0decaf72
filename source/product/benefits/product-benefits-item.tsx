import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { font, indent, lineHeight } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';

type ProductBenefitsItemProps = { icon: ReactNode; text: string; onPress?: () => void };

/** One tile in the row of benefits. */
export function ProductBenefitsItem({ icon, text, onPress }: ProductBenefitsItemProps) {
  const styles = useStyles();
  return (
    <Pressable role="button" onPress={onPress} style={styles.tile}>
      <View style={styles.icon}>{icon}</View>
      <Text numberOfLines={2} maxFontSizeMultiplier={1.2} style={styles.text}>
        {text}
      </Text>
    </Pressable>
  );
}

const useStyles = createStyle(({ tone }) => ({
  tile: {
    justifyContent: 'space-between',
    width: 122,
    minHeight: 96,
    padding: indent.medial,
    borderWidth: 1,
    borderRadius: indent.small,
    borderColor: tone.border,
  },
  icon: { flexDirection: 'row', alignItems: 'center', height: 26 },
  text: {
    minHeight: 40,
    fontSize: font.middleFont,
    lineHeight: lineHeight.preDefault,
    color: tone.ink,
  },
}));
