import { lazy, useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { getStoredCity } from '../../../catalog-data/cities/stored-city';
import type { ProductFull } from '../../../catalog-data/products/product.schema';
import { FORM_BUTTON_HEIGHT } from '../../../components/buttons/button';
import { Icon } from '../../../components/icons/icon';
import { LazyBlock } from '../../../components/loading/lazy-block';
import { useModalState } from '../../../components/sheets/use-modal-state';
import { color, dimWhenPressed, font, indent } from '../../../components/theme/style.constants';
import { useColorValue, useTone } from '../../../components/theme/theme.provider';
import { DEFAULT_CITY } from '../../../core/cities.constants';
import { useLocalesContext } from '../../../core/languages/locales.provider';
import { useSettingsSwitch } from '../../../core/settings/settings.provider';
import { useRequiredContext } from '../../../core/stores/store';
import { productPageContext, useProductPage } from '../product-page.provider';
import { isInStock } from './main-action.model';

const RestInShopsModal = lazy(() =>
  import('../../shops/rest-in-shop.modal').then((file) => ({ default: file.RestInShopsModal })),
);

type ShopAvailabilityProps = {
  product: ProductFull;
  /** Whether the page has finished opening. Only then is the sheet with the shops loaded. */
  isOpened: boolean;
  addToCart: () => Promise<boolean>;
  askForSize: () => void;
};

/** A button that opens the list of shops with the chosen size. */
export function ShopAvailability({ product, isOpened, addToCart, askForSize }: ShopAvailabilityProps) {
  const { i18n } = useLocalesContext();
  const ink = useColorValue(color.dark, color.white);
  const borderColor = useTone().border;
  const page = useRequiredContext(productPageContext);
  const selectedSize = useProductPage((store) => store.selectedSize);
  const [isOpen, sheet] = useModalState();
  const [city, setCity] = useState(DEFAULT_CITY);

  // The customer may have chosen another city on a page that covered this one.
  useEffect(() => {
    void getStoredCity().then((stored) => {
      if (stored) setCity(stored);
    });
  }, [isOpen]);

  if (!useSettingsSwitch('reservation')) return null;
  return (
    <>
      <Pressable
        role="button"
        onPress={() => (page.getState().selectedSize ? sheet.open() : askForSize())}
        style={(state) => [styles.button, { borderColor }, dimWhenPressed(state)]}
      >
        <Icon name="map-pin" width={18} height={18} fill={ink} />
        <Text style={[styles.caption, { color: ink }]}>{i18n._('mWXd1X') /* Наявність у магазинах */}</Text>
      </Pressable>
      {isOpened && (
        <LazyBlock>
          <RestInShopsModal
            product={product}
            isOpen={isOpen}
            onClosed={sheet.close}
            selectedSize={selectedSize}
            isSelectedSizeAvailableOnline={isInStock(product, selectedSize)}
            selectedCity={city}
            setSelectedCity={setCity}
            addToCart={addToCart}
          />
        </LazyBlock>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: indent.medial,
    height: FORM_BUTTON_HEIGHT,
    borderWidth: 1,
    borderRadius: indent.small,
  },
  caption: { fontSize: font.defaultFont, fontWeight: '700' },
});
