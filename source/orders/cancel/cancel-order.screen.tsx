import type { ScreenProps } from '../../routing/route.types';

export function CancelOrderScreen(_props: ScreenProps<'cancelOrderScreen'>) {
  return null;
}
