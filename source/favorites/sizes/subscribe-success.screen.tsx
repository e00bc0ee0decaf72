import type { ScreenProps } from '../../routing/route.types';

export function SubscribeSuccessScreen(_props: ScreenProps<'subscribeSuccessScreen'>) {
  return null;
}
