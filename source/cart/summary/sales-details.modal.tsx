import { StyleSheet, View } from 'react-native';
import { useFullProductName } from '../../catalog-data/products/use-full-product-name';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { ModalizeWrap } from '../../components/sheets/modalize-wrap';
import { indent } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import type { ScreenProps } from '../../routing/route.types';
import { PriceDetalisBlock } from './price-detalis.block';

/** Shows how the price of a cart line is calculated. */
export function SalesDetailsModal({ route }: ScreenProps<'salesDetailsModal'>) {
  const { oldPrice, totalPrice, sales, product } = route.params;
  const { i18n } = useLocalesContext();
  const getFullName = useFullProductName();

  return (
    <ModalizeWrap headingTitle={getFullName(product)} adjustToContentHeight customContainerStyle={styles.header}>
      {(close) => (
        <View style={styles.content}>
          <PriceDetalisBlock
            title={oldPrice.title}
            totalStartPrice={oldPrice.amount}
            totalFinishPrice={totalPrice.amount}
            sales={sales}
          />
          <Button primary onPress={close}>
            <ButtonText>{i18n._('X9jqRW') /* Зрозуміло */}</ButtonText>
          </Button>
        </View>
      )}
    </ModalizeWrap>
  );
}

const styles = StyleSheet.create({
  header: { backgroundColor: 'transparent' },
  content: { gap: indent.default, padding: indent.default },
});
