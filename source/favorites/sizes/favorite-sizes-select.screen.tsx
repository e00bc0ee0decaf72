import type { ScreenProps } from '../../routing/route.types';

export function FavoriteSizesSelectModal(_props: ScreenProps<'selectFavoriteSizes'>) {
  return null;
}
