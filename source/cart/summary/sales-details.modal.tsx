import { StyleSheet, View } from 'react-native';
import { useBrandsContext } from '../../catalog-data/brands/brands.provider';
import { Product } from '../../catalog-data/products/product.model';
import { useProductContext } from '../../catalog-data/products/product.provider';
import { useSectionsContext } from '../../catalog-data/sections/sections.provider';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { ModalizeWrap } from '../../components/sheets/modalize-wrap';
import { indent } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import type { ScreenProps } from '../../routing/route.types';
import { PriceDetalisBlock } from './price-detalis.block';

/** How the price of one line of the cart comes about. */
export function SalesDetailsModal({ route }: ScreenProps<'salesDetailsModal'>) {
  const { oldPrice, totalPrice, sales, product } = route.params;
  const { i18n } = useLocalesContext();
  const brands = useBrandsContext((store) => store.brands);
  const sections = useSectionsContext((store) => store.sections);
  const productsTypes = useProductContext((store) => store.productsTypes);
  const name = Product.getProductName({ product, productsTypes, sections, brands });

  return (
    <ModalizeWrap headingTitle={Product.getFullProductName(name).trim()} adjustToContentHeight>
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

const styles = StyleSheet.create({ content: { gap: indent.default, padding: indent.default } });
