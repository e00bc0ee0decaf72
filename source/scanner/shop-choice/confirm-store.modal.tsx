import { StyleSheet, View } from 'react-native';
import type { Shop } from '../../catalog-data/shops/shop.schema';
import { useShopsContext } from '../../catalog-data/shops/shops.provider';
import { useKnownShops } from '../../catalog-data/shops/use-known-shops';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { indent } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useNavigation } from '../../routing/navigation.model';
import { ConfirmShopHeader } from './shop-headers';
import { ShopListItem } from './shop-list-item';
import { ShopSheet } from './shop-sheet';

type ConfirmStoreModalProps = {
  isOpen: boolean;
  onClosed: () => void;
  prefferedShop: Shop;
  onShowSelectShop: () => void;
};

/** Asks whether the customer is in the same shop as last time. */
export function ConfirmStoreModal({ isOpen, onClosed, prefferedShop, onShowSelectShop }: ConfirmStoreModalProps) {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();

  const confirm = () => {
    onClosed();
    navigate('barcodeScannerScreen', { prefferedShop });
  };
  const chooseAnother = () => {
    onClosed();
    onShowSelectShop();
  };

  return (
    <ShopSheet isOpen={isOpen} onClosed={onClosed} headerComponent={<ConfirmShopHeader />}>
      <View style={styles.content}>
        <KeptShop shop={prefferedShop} />
        <Button primary onPress={confirm}>
          <ButtonText>{i18n._('WHXDcX') /* Підтвердити */}</ButtonText>
        </Button>
        <Button whiteBordered onPress={chooseAnother}>
          <ButtonText>{i18n._('E/4946') /* Обрати інший магазин */}</ButtonText>
        </Button>
      </View>
    </ShopSheet>
  );
}

/**
 * The stored shop, with its data in the current language if possible. The stored data is in the language that the app
 * had when the shop was chosen.
 */
function KeptShop({ shop }: { shop: Shop }) {
  useKnownShops('confirm-store.modal');
  const known = useShopsContext((store) => store.shops[shop.id]);
  return <ShopListItem shop={known ?? shop} shouldPressed={false} />;
}

const styles = StyleSheet.create({ content: { gap: indent.doubleMiddle, padding: indent.default } });
