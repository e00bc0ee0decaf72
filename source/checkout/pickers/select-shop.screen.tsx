import { Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { PickupShop } from '../../catalog-data/shops/shop.schema';
import { useShopsContext } from '../../catalog-data/shops/shops.provider';
import { ModalizeWrap } from '../../components/sheets/modalize-wrap';
import { dimWhenPressed, font, indent, lineHeight } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import type { ScreenProps } from '../../routing/route.types';
import { useLeavePicker } from './shared/use-leave-picker';
import { useSelectShop } from './use-select-shop';

export function SelectShopScreen({ route }: ScreenProps<'selectShop'>) {
  const { initialValue } = route.params;
  const { i18n } = useLocalesContext();
  const styles = useStyles();
  const { top } = useSafeAreaInsets();
  const shops = useShopsContext(({ pickupShops }) => pickupShops) ?? [];
  const { onSelectEvent, removeAllListeners } = useSelectShop();
  useLeavePicker(removeAllListeners);

  return (
    // Оберіть магазин ZELVORA
    <ModalizeWrap headingTitle={i18n._('oWc+Ir')} adjustToContentHeight modalTopOffset={top} modalStyle={styles.ground}>
      {(close) => (
        <View role="radiogroup" style={styles.block}>
          {shops.length === 0 && <Text style={styles.empty}>{i18n._('L0M+qX') /* Магазини не знайдено */}</Text>}
          {shops.map((shop, index) => (
            <ShopRow
              key={shop.id}
              shop={shop}
              isSelected={shop.trpoint === initialValue}
              isLast={index === shops.length - 1}
              onSelect={() => {
                onSelectEvent({ label: shop.name, value: String(shop.id), shopTrpointId: shop.trpoint });
                close();
              }}
            />
          ))}
        </View>
      )}
    </ModalizeWrap>
  );
}

type ShopRowProps = { shop: PickupShop; isSelected: boolean; isLast: boolean; onSelect: () => void };

function ShopRow({ shop: { name, address }, isSelected, isLast, onSelect }: ShopRowProps) {
  const styles = useStyles();
  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      disabled={isSelected}
      onPress={onSelect}
      style={(state) => [styles.row, !isLast && styles.divided, dimWhenPressed(state)]}
    >
      <Text style={[styles.text, styles.name]}>{name}</Text>
      <Text style={styles.text}>{address}</Text>
    </Pressable>
  );
}

const useStyles = createStyle(({ tone }) => {
  const text = {
    fontSize: font.defaultFont,
    lineHeight: lineHeight.default,
    color: tone.ink,
  };
  return {
    ground: { backgroundColor: tone.sheet },
    block: {
      minHeight: 200,
      marginHorizontal: indent.default,
      marginVertical: indent.default,
      paddingHorizontal: indent.default,
      borderRadius: indent.medial,
      backgroundColor: tone.surface,
    },
    row: { gap: indent.small, paddingVertical: indent.doubleMiddle },
    divided: { borderBottomWidth: 1, borderBottomColor: tone.border },
    text,
    name: { fontWeight: '700' },
    empty: { ...text, marginVertical: indent.extraLarge2, fontWeight: '700', textAlign: 'center' },
  };
});
