import type { ScreenProps } from '../../routing/route.types';

export function PromotionScreen(_props: ScreenProps<'promotionScreen'>) {
  return null;
}
