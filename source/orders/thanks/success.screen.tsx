import type { ScreenProps } from '../../routing/route.types';

export function SuccessOrderScreen(_props: ScreenProps<'successOrder'>) {
  return null;
}
