import type { ScreenProps } from '../../routing/route.types';

export function RefundSuccessScreen(_props: ScreenProps<'refundSeccessScreen'>) {
  return null;
}
