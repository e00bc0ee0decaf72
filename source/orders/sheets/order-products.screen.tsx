import type { ScreenProps } from '../../routing/route.types';

export function OrderProductsScreen(_props: ScreenProps<'orderProductsScreen'>) {
  return null;
}
