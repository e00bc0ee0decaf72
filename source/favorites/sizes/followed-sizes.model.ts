import { WHOLE_PRODUCT } from '../../catalog-data/favorites/favorites.model';
import type { Wish } from '../../catalog-data/favorites/favorites.schema';

/** Without the wish for the product as a whole, which stands among them but is no size. */
export const getFollowedSizes = (favoriteSizes: readonly string[] = []) =>
  favoriteSizes.filter((size) => size !== WHOLE_PRODUCT);

/** The wishes that turn what is followed now into what is chosen; null where neither holds a size. */
export function getSizeChanges(id: number, favoriteSizes: string[] | undefined, chosen: string[]) {
  const followed = getFollowedSizes(favoriteSizes);
  if (followed.length + chosen.length === 0) return null;
  const toWishes = (sizes: string[]): Wish[] => sizes.map((size) => ({ id, size }));
  return {
    removed: toWishes(followed.filter((size) => !chosen.includes(size))),
    added: toWishes(chosen.filter((size) => !followed.includes(size))),
  };
}
