import type { ScreenProps } from '../../routing/route.types';

export function OrderScreen(_props: ScreenProps<'order'>) {
  return null;
}
