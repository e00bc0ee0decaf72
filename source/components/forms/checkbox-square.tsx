import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '../icons/icon';
import { color, HIT_SLOPS, indent, pressableStyle } from '../theme/style.constants';
import { useThemeContext } from '../theme/theme.provider';

type CheckboxSquareProps = {
  checked?: boolean;
  /** Shows a small cross, for a checkbox that removes something when it is tapped. */
  close?: boolean;
  onPress: () => void;
  'aria-label'?: string;
};

export const CheckboxSquare = memo(function CheckboxSquare({
  checked = false,
  close,
  onPress,
  ...name
}: CheckboxSquareProps) {
  const isDark = useThemeContext((theme) => theme.isDark);
  return (
    <Pressable
      {...name}
      role="checkbox"
      aria-checked={checked}
      onPress={() => onPress()}
      style={(state) => [styles.touchArea, pressableStyle(state)]}
    >
      <View style={[styles.square, isDark && styles.squareDARK]}>
        {checked && <View style={[styles.mark, isDark && styles.markDARK]} />}
        {close && (
          <Icon
            name="plusThin"
            width={8}
            height={8}
            fill={isDark ? color.white : color.checkbox}
            style={styles.cross}
          />
        )}
      </View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  // Larger than the square, without taking up more space. Browsers don't support `hitSlop`.
  touchArea: { margin: -HIT_SLOPS.middle.top, padding: HIT_SLOPS.middle.top },
  square: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 16,
    height: 16,
    borderWidth: 1,
    borderRadius: indent.mini,
    borderColor: color.checkbox,
  },
  squareDARK: { borderColor: color.white },
  mark: { width: 10, height: 10, borderRadius: indent.mini, backgroundColor: color.dark },
  markDARK: { backgroundColor: color.white },
  cross: { transform: [{ rotate: '45deg' }] },
});
