import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppReview } from '../../account/use-app-review';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { CustomHeader } from '../../components/frame/custom-header.block';
import { Icon } from '../../components/icons/icon';
import { LoadFailedBlock } from '../../components/loading/load-failed.block';
import { LoaderDots } from '../../components/loading/loader-dots';
import { Heading } from '../../components/text/heading';
import { color, indent } from '../../components/theme/style.constants';
import { useTone } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useNavigation } from '../../routing/navigation.model';
import type { RouteParams, ScreenProps } from '../../routing/route.types';
import { noteOrderChange } from '../order-changes.model';
import { readOrderId } from '../order.model';
import { OrderProvider } from '../store/order.provider';
import { useGetOrder } from '../store/use-get-order';
import { Thanks, ThanksFrame } from './thanks-frame';
import { tick } from './thanks.drawings';
import { usePurchaseAnalytics } from './use-purchase-analytics';

type OrderKey = RouteParams['paySuccess'];

/** The thank-you screen after a payment. The bank's page leads back to it with a link. */
export function SuccessPayScreen({ route: { params } }: ScreenProps<'paySuccess'>) {
  const { orderId, phone } = params;
  const { navigate } = useNavigation();
  const { i18n } = useLocalesContext();
  const insets = useSafeAreaInsets();
  const ground = useTone().surface;
  const { requestReview } = useAppReview();
  useEffect(requestReview, [requestReview]);
  useEffect(noteOrderChange, [params]);

  const openOrder = () => navigate('order', { orderId, phone, launchAppOutsideFrom: 'paySuccess' });

  return (
    <View style={[styles.screen, { backgroundColor: ground, paddingTop: insets.top, paddingBottom: insets.bottom }]}>
      <CustomHeader onClose={openOrder} borderBottomStyle={styles.header} />
      <ThanksFrame
        buttons={
          <Button primary onPress={openOrder}>
            <ButtonText>{i18n._('Pnnhtf') /* Перейти на сторінку замовлення */}</ButtonText>
          </Button>
        }
      >
        <OrderProvider key={`${orderId} ${phone}`}>
          <PaidOrder {...params} />
        </OrderProvider>
      </ThanksFrame>
    </View>
  );
}

/** Thanks the customer without checking `paid`: the bank may confirm the payment later. */
function PaidOrder({ orderId, phone }: OrderKey) {
  const { i18n } = useLocalesContext();
  const id = readOrderId(orderId);
  const { order, isLoading, failure, retry } = useGetOrder(id, phone);
  usePurchaseAnalytics();

  if (order)
    return (
      <Thanks
        picture={
          <View style={styles.badge}>
            <Icon drawing={tick} width={24} />
          </View>
        }
        titles={[
          i18n._('pxQKsC'), // Дякуємо!
          i18n._('UUWoKm'), // Платіж успішно відправлено.
        ]}
        text={i18n._('sKF+mo') /* Слідкуйте за змінами статуса на сторінці замовлення */}
        width={305}
      />
    );

  const noOrder = i18n._('/8auFT'); // Замовлення відсутнє, зв’яжіться з менеджером
  if (id === null)
    return (
      <Heading level={2} center>
        {noOrder}
      </Heading>
    );
  if (isLoading) return <LoaderDots />;
  return <LoadFailedBlock error={failure ?? { message: noOrder }} onRetry={retry} />;
}

const BADGE = 64;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: { borderBottomWidth: 0 },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: BADGE,
    height: BADGE,
    marginBottom: indent.default,
    borderRadius: BADGE / 2,
    backgroundColor: color.yellowAccent,
  },
});
