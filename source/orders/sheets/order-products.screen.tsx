import { StyleSheet, View } from 'react-native';
import { indent } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import type { ScreenProps } from '../../routing/route.types';
import { OrderProductCard } from './order-product-card';
import { ScreenModalContainer } from './screen-modal-container';

export function OrderProductsScreen({ route }: ScreenProps<'orderProductsScreen'>) {
  const { i18n } = useLocalesContext();
  return (
    <ScreenModalContainer title={i18n._('URvDBa') /* Товари */}>
      <View style={styles.list}>
        {route.params.products.map((product) => (
          <OrderProductCard key={`${product.unique} ${product.size}`} product={product} />
        ))}
      </View>
    </ScreenModalContainer>
  );
}

const styles = StyleSheet.create({ list: { gap: indent.doubleMiddle, padding: indent.default } });
