import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';
import Animated, { FadeInUp } from 'react-native-reanimated';
import { Icon } from '../../components/icons/icon';
import { color, font, indent, lineHeight, pressableStyle } from '../../components/theme/style.constants';
import { createStyle, useColorValue } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import type { Order } from '../../orders/order.schema';
import { useOrderStatus } from '../../orders/use-order-status';
import { useNavigation } from '../../routing/navigation.model';
import { getProductsText, getStatusColors } from './order-block.model';

const ORDER_ITEM_HEIGHT = 84;

// The row is redrawn only if one of these fields changes. Other fields may differ after each load, such as the time
// left to pay for an order, but the row doesn't show them.
const SHOWN = ['id', 'phone', 'products', 'paidType', 'paid', 'statusText', 'statusColor'] as const;
type OrderBlockProps = { order: Pick<Order, (typeof SHOWN)[number]> };

const isSame = (before: OrderBlockProps, after: OrderBlockProps) =>
  SHOWN.every((field) => before.order[field] === after.order[field]);

export const OrderBlock = memo(function OrderBlock({ order }: OrderBlockProps) {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const { status, statusColor } = useOrderStatus(order);
  const colors = getStatusColors(statusColor);
  const statusInk = useColorValue(colors.text, colors.textDARK);
  const styles = useStyles();
  const { id, phone, products } = order;
  return (
    <Animated.View entering={FadeInUp}>
      <Pressable
        role="link"
        testID="order-row"
        onPress={() => navigate('order', { orderId: id, phone })}
        style={(state) => [styles.row, pressableStyle(state)]}
      >
        <View style={[styles.bar, { backgroundColor: colors.bar }]} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.text}>{`№${id} ${getProductsText(products)}`}</Text>
          <Text numberOfLines={1} style={styles.text}>
            <Text style={styles.label}>{`${i18n._('RP2YFk') /* Статус */}: `}</Text>
            <Text style={{ color: statusInk }}>{status}</Text>
          </Text>
        </View>
        <Icon name="arrowRightRounded" width={14} height={14} fill={styles.arrow.color} />
      </Pressable>
    </Animated.View>
  );
}, isSame);

const useStyles = createStyle(({ colorValue, tone }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: indent.doubleMiddle,
    height: ORDER_ITEM_HEIGHT,
    paddingHorizontal: indent.medium,
    borderBottomWidth: 1,
    borderBottomColor: colorValue(color.grayMiddleLight, color.greyBorder),
  },
  bar: { width: 4, height: '90%', borderRadius: 2 },
  texts: { flex: 1, gap: indent.small },
  text: {
    fontSize: font.defaultFont,
    lineHeight: lineHeight.default,
    color: tone.ink,
  },
  label: { color: colorValue(color.dark, color.colorBlockGrayMiddle) },
  arrow: { color: tone.ink },
}));
