import type { ScreenProps } from '../../routing/route.types';

export function FavoritesScreen(_props: ScreenProps<'favoritesScreen'>) {
  return null;
}
