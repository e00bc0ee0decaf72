import { StyleSheet, Text, View } from 'react-native';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { font, indent, lineHeight } from '../../components/theme/style.constants';
import { useTone } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import type { ScreenProps } from '../../routing/route.types';
import { ScreenModalContainer } from '../sheets/screen-modal-container';
import { OrderProvider } from '../store/order.provider';
import { CancelOrderForm } from './cancel-order-form';

export function CancelOrderScreen({ route }: ScreenProps<'cancelOrderScreen'>) {
  const { orderId, phone, isOfflineOrder, isOrderCancelable, isOrderCOD } = route.params;
  const { i18n } = useLocalesContext();
  const { ink } = useTone();
  const title = i18n._('kgogfk'); // Відмова від замовлення

  if (!isOfflineOrder && isOrderCancelable) {
    return (
      <ScreenModalContainer title={title}>
        {(close) => (
          <OrderProvider>
            <CancelOrderForm orderId={orderId} phone={phone} isOrderCOD={isOrderCOD} onCancelled={close} />
          </OrderProvider>
        )}
      </ScreenModalContainer>
    );
  }
  return (
    <ScreenModalContainer type="info" title={title}>
      {(close) => (
        <View style={styles.content}>
          <Text style={[styles.text, { color: ink }]}>
            {isOfflineOrder
              ? i18n._('2KM1v6') // Ви не можете онлайн відмінити покупку з торгівельної точки
              : // Відмова від цього замовлення недоступна. Додаткову інформацію можна отримати в службі підтримки.
                `${i18n._('92ntBt')}\n${i18n._('trx+Gr')}`}
          </Text>
          <Button primary onPress={close}>
            <ButtonText>{i18n._('X9jqRW') /* Зрозуміло */}</ButtonText>
          </Button>
        </View>
      )}
    </ScreenModalContainer>
  );
}

const styles = StyleSheet.create({
  content: { gap: indent.large, padding: indent.default },
  text: { fontSize: font.defaultFont, lineHeight: lineHeight.default, textAlign: 'center' },
});
