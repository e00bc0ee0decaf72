import type { ScreenProps } from '../../routing/route.types';

export function SuccessPayScreen(_props: ScreenProps<'paySuccess'>) {
  return null;
}
