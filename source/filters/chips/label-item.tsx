import type { ReactNode } from 'react';
import { Pressable, Text } from 'react-native';
import Animated, { css, FadeInDown, FadeOutDown, LinearTransition } from 'react-native-reanimated';
import { Icon } from '../../components/icons/icon';
import { color, font, indent, PRESSED_OPACITY } from '../../components/theme/style.constants';
import { createStyle, useColorValue } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { formatAmount, SHORT_SPACE, type Decimal } from './chips.model';

export const CHIP_HEIGHT = 36;

export function LabelItem({ value, onPress }: { value: ReactNode; onPress: () => void }) {
  const { i18n } = useLocalesContext();
  const styles = useLabelItemStyles();
  const ink = useColorValue(color.white, color.dark);
  return (
    <Animated.View entering={FadeInDown} exiting={FadeOutDown} layout={LinearTransition}>
      <Pressable
        role="button"
        accessibilityHint={i18n._('3JzM8K') /* Видалити */}
        testID="filter-chip"
        onPress={onPress}
      >
        {({ pressed }) => (
          <Animated.View style={[styles.chip, moves.chip, pressed && moves.pressed]}>
            <Text style={[styles.text, { color: ink }]}>{value}</Text>
            <Icon name="plusThin" width={14} height={14} fill={ink} style={styles.cross} />
          </Animated.View>
        )}
      </Pressable>
    </Animated.View>
  );
}

/** An amount of hryvnias, inside a text. */
export function Price({ value, decimal }: { value: number | string; decimal?: Decimal }) {
  const { i18n, language } = useLocalesContext();
  return formatAmount(value, language, decimal) + SHORT_SPACE + i18n._('+pVCYF'); // грн
}

const moves = css.create({
  chip: { opacity: 1, transitionProperty: 'opacity', transitionDuration: 300 },
  pressed: { opacity: PRESSED_OPACITY },
});

const useLabelItemStyles = createStyle(({ colorValue }) => ({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: indent.medial,
    height: CHIP_HEIGHT,
    paddingHorizontal: indent.doubleMiddle,
    borderRadius: 5,
    backgroundColor: colorValue(color.dark, color.grayLight),
  },
  text: { fontSize: font.defaultFont },
  cross: { transform: [{ rotate: '45deg' }] },
}));
