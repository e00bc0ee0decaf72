import type { ScreenProps } from '../../routing/route.types';

export function EcheckViewScreen(_props: ScreenProps<'echeckViewScreen'>) {
  return null;
}
