import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { useArePricesAwaited } from '../../cart/prices/awaited-prices.provider';
import { LoaderDots } from '../../components/loading/loader-dots';
import { useCheckoutStyles } from './checkout.styles';

type ChoicePanelProps = {
  isEmpty: boolean;
  emptyText: string;
  children: ReactNode;
};

/** Shows the options. If there are none, shows `emptyText`, or a loader while prices are loading. */
export function ChoicePanel({ isEmpty, emptyText, children }: ChoicePanelProps) {
  const arePricesAwaited = useArePricesAwaited();
  const styles = useCheckoutStyles();
  if (!isEmpty) return children;
  if (arePricesAwaited) {
    return (
      <View style={styles.loading}>
        <LoaderDots />
      </View>
    );
  }
  return (
    <View style={styles.empty}>
      <Text style={styles.emptySign}>🤔</Text>
      <Text style={styles.emptyText}>{emptyText}</Text>
    </View>
  );
}
