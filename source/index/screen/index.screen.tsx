import type { ScreenProps } from '../../routing/route.types';

export function IndexScreen(_props: ScreenProps<'main'>) {
  return null;
}
