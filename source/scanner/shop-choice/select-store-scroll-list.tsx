import { Text, View } from 'react-native';
import type { Shop } from '../../catalog-data/shops/shop.schema';
import { font, indent, lineHeight } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { PREFFERED_STORE_KEY } from '../../core/storage/preferences.constants';
import { setAsyncStorageData } from '../../core/storage/storage';
import { useNavigation } from '../../routing/navigation.model';
import { ShopListItem } from './shop-list-item';

type SelectStoreScrollListProps = { shops: Shop[]; onClosed: () => void };

/** The shops of a city. A tap stores the shop on the phone and opens the scanner for it. */
export function SelectStoreScrollList({ shops, onClosed }: SelectStoreScrollListProps) {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const styles = useStyles();

  const choose = (prefferedShop: Shop) => {
    void setAsyncStorageData(PREFFERED_STORE_KEY, prefferedShop);
    onClosed();
    navigate('barcodeScannerScreen', { prefferedShop });
  };

  if (shops.length === 0) {
    return (
      <View style={styles.empty}>
        <Text style={styles.text}>{i18n._('fWgr7W') /* В обраному вами місті зараз немає працюючих магазинів */}</Text>
      </View>
    );
  }
  return (
    <View style={styles.list}>
      {shops.map((shop) => (
        <ShopListItem key={shop.id} shop={shop} onPress={() => choose(shop)} />
      ))}
    </View>
  );
}

const useStyles = createStyle(({ tone }) => ({
  list: { gap: indent.medial, padding: indent.default, paddingBottom: 60 },
  empty: { flexGrow: 1, justifyContent: 'center', padding: indent.extraLarge },
  text: {
    fontSize: font.defaultFont,
    lineHeight: lineHeight.default,
    textAlign: 'center',
    color: tone.ink,
  },
}));
