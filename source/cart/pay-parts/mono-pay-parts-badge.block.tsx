import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from '../../components/icons/icon';
import { color, convertHexToRgba, indent } from '../../components/theme/style.constants';
import { createStyle, useColorValue } from '../../components/theme/theme.provider';

/**
 * The badge for a product that can be paid in parts. It is in the top right corner of the product's picture, and
 * extends a little beyond the picture.
 */
export function MonoPayPartsBadge({ style }: { style?: StyleProp<ViewStyle> }) {
  const styles = useStyles();
  return (
    <View testID="pay-parts-badge" style={[styles.badge, style]}>
      <Icon name="monobank" width={12} height={12} fill={useColorValue(color.grayLighter, color.dark)} />
    </View>
  );
}

const useStyles = createStyle(({ colorValue, tone }) => ({
  badge: {
    position: 'absolute',
    zIndex: 1,
    top: -3,
    right: -3,
    alignItems: 'center',
    justifyContent: 'center',
    width: 20,
    height: 20,
    borderRadius: indent.small,
    backgroundColor: tone.ink,
    boxShadow: `0 2px 4px ${convertHexToRgba(color.black, colorValue(0.1, 0.3))}`,
  },
}));
