import { Pressable, Text } from 'react-native';
import { Icon } from '../../components/icons/icon';
import { color, font, indent, PRESSED_OPACITY } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useNavigation } from '../../routing/navigation.model';
import type { RouteParams } from '../../routing/route.types';
import { SIZE_CARD_HEIGHT, SIZE_CARD_WIDTH } from './size-card.constants';

/** Stands before the sizes and opens their table, with the size grid that the store holds. */
export function SizeTableButton(table: RouteParams['productSizesGrid']) {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const styles = useStyles();
  return (
    <Pressable
      role="button"
      onPress={() => navigate('productSizesGrid', table)}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <Icon name="sizeTable" width={23} height={20} />
      <Text style={styles.text}>{i18n._('DuA1QL') /* Таблиця розмірів */}</Text>
    </Pressable>
  );
}

const useStyles = createStyle(({ colorValue }) => ({
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: indent.mini,
    width: SIZE_CARD_WIDTH,
    height: SIZE_CARD_HEIGHT,
    borderWidth: 1,
    borderRadius: indent.small,
    borderColor: colorValue(color.buttonBorder, color.grayMedial),
  },
  text: { fontSize: font.smallFont, textAlign: 'center', color: colorValue(color.dark, color.grayLighter) },
  pressed: { opacity: PRESSED_OPACITY },
}));
