import type { ScreenProps } from '../../routing/route.types';

export function OrderDetailsScreen(_props: ScreenProps<'orderDetailsScreen'>) {
  return null;
}
