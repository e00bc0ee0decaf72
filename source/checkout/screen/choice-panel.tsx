import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { LoaderDots } from '../../components/loading/loader-dots';
import { useCheckoutStyles } from './checkout.styles';

type ChoicePanelProps = {
  isLoading: boolean;
  isEmpty: boolean;
  emptyText: string;
  children: ReactNode;
};

/** What can be chosen, or why there is nothing. */
export function ChoicePanel({ isLoading, isEmpty, emptyText, children }: ChoicePanelProps) {
  const styles = useCheckoutStyles();
  if (!isEmpty) return children;
  if (isLoading) {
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
