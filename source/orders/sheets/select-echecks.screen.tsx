import type { ScreenProps } from '../../routing/route.types';

export function SelectEchecksScreen(_props: ScreenProps<'selectEchecksScreen'>) {
  return null;
}
