import { memo } from 'react';
import { View } from 'react-native';
import { NavigationLink } from '../../components/forms/navigation-link.block';
import { SectionHeading } from '../../components/text/section-heading';
import { indent } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { isPaymentOf } from '../../core/delivery/payment-kind.model';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useRequiredContext } from '../../core/stores/store';
import { device } from '../../platform/device/device';
import { useNavigation } from '../../routing/navigation.model';
import type { FullOrder } from '../order.schema';
import { openEcheck } from '../receipts/open-echeck';
import { orderContext } from '../store/order.provider';

/**
 * The links to everything else about the order. They read the order only when they are tapped, so a change of the order
 * doesn't redraw them.
 */
export const OrderLinks = memo(function OrderLinks() {
  const { i18n } = useLocalesContext();
  const navigation = useNavigation();
  const { navigate } = navigation;
  const styles = useStyles();
  const orders = useRequiredContext(orderContext);
  const withOrder = (open: (order: FullOrder) => void) => () => {
    const { order } = orders.getState();
    if (order) open(order);
  };

  const links = [
    {
      title: i18n._('YRcRDr'), // Дані доставки і оплати
      open: withOrder((order) => navigate('orderDetailsScreen', { order })),
    },
    {
      title: i18n._('3ZMfh2'), // Переглянути електронний чек
      open: withOrder(({ echecks, paidType, paid }) => {
        const [echeck, ...others] = echecks ?? [];
        // On an iPhone, a single receipt opens directly in the app: a sheet with only one button would be an
        // unnecessary step. Other phones show the sheet, from which the customer can share the receipt's URL.
        if (device.os === 'ios' && echeck && others.length === 0) void openEcheck(echeck, navigation);
        else navigate('selectEchecksScreen', { echecks, paidType, isOrderPaid: paid });
      }),
    },
    {
      title: i18n._('hcGKOo'), // Відмовитись від замовлення
      open: withOrder(({ id, phone, offline, reverseAvailability, paidType }) =>
        navigate('cancelOrderScreen', {
          orderId: id,
          phone,
          isOfflineOrder: offline,
          isOrderCancelable: reverseAvailability,
          isOrderCOD: isPaymentOf(paidType, 'atDoor'),
        }),
      ),
    },
    {
      title: i18n._('48eyvr'), // Задати питання по замовленню
      open: () => navigate('supportScreen'),
    },
  ];

  return (
    <View>
      <SectionHeading heading={i18n._('AgXmEJ') /* Деталі та управління */} />
      {links.map(({ title, open }) => (
        <NavigationLink key={title} title={title} style={styles.link} titleStyle={styles.title} onPress={open} />
      ))}
    </View>
  );
});

const useStyles = createStyle(({ tone }) => ({
  link: { paddingHorizontal: indent.default },
  title: { color: tone.ink },
}));
