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
  /** The way to pay: it lies in the block that folds. */
  openFor: string | null;
};

/** What the order costs, and how it is paid. */
export const OrderSum = memo(function OrderSum(props: OrderSumProps) {
  const { border } = useTone();
  return (
    <View>
      <CartModule {...props} isInteractionDisabled suffix={<PayArea />} />
      <View style={[styles.rule, { backgroundColor: border }]} />
    </View>
  );
});

// Closed, the block ends in a shorter line of its own, which this one covers.
const styles = StyleSheet.create({ rule: { height: 1, marginTop: -1 } });
