import type { ScreenProps } from '../../routing/route.types';

export function RefundScreen(_props: ScreenProps<'refundScreen'>) {
  return null;
}
