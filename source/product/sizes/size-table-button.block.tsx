import { Pressable, Text } from 'react-native';
import { Icon } from '../../components/icons/icon';
import { dimWhenPressed, font, indent } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useNavigation } from '../../routing/navigation.model';
import type { RouteParams } from '../../routing/route.types';
import { useSizeCardStyles } from './use-size-card-styles';

/**
 * The button before the sizes. It opens the size table, which reads the size grid from the store. So the screen with
 * this button has to put the product's grid there with `setSizesGrid`.
 */
export function SizeTableButton(table: RouteParams['productSizesGrid']) {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const frame = useSizeCardStyles();
  const styles = useStyles();
  return (
    <Pressable
      role="button"
      onPress={() => navigate('productSizesGrid', table)}
      style={(state) => [frame.card, styles.card, dimWhenPressed(state)]}
    >
      <Icon name="sizeTable" width={23} height={20} />
      <Text style={styles.text}>{i18n._('DuA1QL') /* Таблиця розмірів */}</Text>
    </Pressable>
  );
}

const useStyles = createStyle(({ tone }) => ({
  card: { gap: indent.mini, paddingHorizontal: indent.small },
  text: { fontSize: font.smallFont, textAlign: 'center', color: tone.ink },
}));
