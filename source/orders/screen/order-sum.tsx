import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SalesRows } from '../../cart/prices/use-price-details-sales';
import { CartModule } from '../../cart/summary/cart-module.block';
import { useTone } from '../../components/theme/theme.provider';
import { PayArea } from './pay-area';

type OrderSumProps = {
  totalStartPrice: number;
  totalFinishPrice: number;
  sales: SalesRows;
  selectedPromocode: string;
  isCardApplied: boolean;
  /** The kind of payment area, which is inside the collapsible block. A new kind opens the block. */
  openFor: string | null;
};

/** Shows what the order costs, and the payment area. */
export const OrderSum = memo(function OrderSum(props: OrderSumProps) {
  const { border } = useTone();
  return (
    <View>
      <CartModule {...props} isInteractionDisabled suffix={<PayArea />} />
      <View style={[styles.rule, { backgroundColor: border }]} />
    </View>
  );
});

// When closed, the block ends with a shorter line of its own. This line covers it.
const styles = StyleSheet.create({ rule: { height: 1, marginTop: -1 } });
