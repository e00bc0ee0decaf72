import { ScrollView, Text, View } from 'react-native';
import type { IconName } from '../../components/icons/all-drawings';
import { Icon } from '../../components/icons/icon';
import { indent } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import type { CreateOrderPaymentType } from '../../core/delivery/order-choices.schema';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useSettingsSwitch } from '../../core/settings/settings.provider';

type Mark = { name: IconName; width: number; height: number };

/**
 * The payment logos, in the sequence in which they are shown. If the chain offers payment in parts, a logo for it is
 * added at the end.
 */
const MARKS: Record<Exclude<CreateOrderPaymentType, 'monobank'>, Mark[]> = {
  liqpay: [
    { name: 'privat-black-white', width: 16, height: 16 },
    { name: 'visa', width: 28, height: 10 },
    { name: 'mastercard', width: 26, height: 16 },
    { name: 'apple-pay-logo', width: 33, height: 13 },
    { name: 'google-pay', width: 31, height: 13 },
  ],
  COD: [],
};

/** How an order can be paid for. */
export function PaymentMethodsBlock() {
  const { i18n } = useLocalesContext();
  const hasPayParts = useSettingsSwitch('monobank');
  const styles = useStyles();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.row}
    >
      {Object.values(MARKS)
        .flat()
        .map((mark) => (
          <View key={mark.name} style={styles.badge}>
            <Icon {...mark} />
          </View>
        ))}
      {hasPayParts && (
        <View style={[styles.badge, styles.wide]}>
          <Icon name="monobank" width={16} height={16} />
          <View>
            <Icon name="monobank-with-text" width={65} height={9} />
            <Text style={styles.text}>{i18n._('dL9Sby') /* оплата частинами */}</Text>
          </View>
        </View>
      )}
    </ScrollView>
  );
}

const useStyles = createStyle(({ tone }) => ({
  // As wide as the screen. Otherwise the strip would be as wide as its content, and there would be nothing to scroll.
  strip: { alignSelf: 'stretch', marginHorizontal: -indent.default },
  row: { gap: indent.small, paddingLeft: indent.default, paddingRight: 30 },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 25,
    borderWidth: 1,
    borderRadius: indent.small,
    borderColor: tone.border,
  },
  wide: { gap: indent.small, width: 105 },
  text: { fontSize: 8, lineHeight: 10, color: tone.ink },
}));
