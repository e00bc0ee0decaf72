import type { ScreenProps } from '../../routing/route.types';

export function OutletScreen(_props: ScreenProps<'outlet'>) {
  return null;
}
