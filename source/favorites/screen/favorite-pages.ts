import { groupedByProductCategory } from '../../catalog-data/favorites/favorites.model';
import type { FavoriteProduct } from '../../catalog-data/favorites/favorite-products.schema';
import type { Section } from '../../catalog-data/sections/section.schema';

export type FavoritesPage = {
  /** Null on the page with all favourites. */
  sectionId: number | null;
  section?: Section;
  ids: number[];
};

/**
 * All favourites, and each section of theirs if there are two or more. `findPlace` gives the place of a section's page,
 * and that of all favourites for a section that has none.
 */
export function getFavoritePages(
  favorites: Record<string, Pick<FavoriteProduct, 'sectionId'>>,
  ids: number[],
  sections: Record<string, Section>,
) {
  const idsBySection = groupedByProductCategory(favorites, ids);
  // In the order of the favourites; a record would sort them by their number.
  const sectionIds = new Set(ids.map((id) => favorites[id]?.sectionId ?? 0));
  const sectionPages = [...sectionIds].flatMap((sectionId): FavoritesPage[] => {
    const section = sections[sectionId];
    return section ? [{ sectionId, section, ids: idsBySection[sectionId] ?? [] }] : [];
  });

  const pages: FavoritesPage[] = [{ sectionId: null, ids }, ...(sectionPages.length > 1 ? sectionPages : [])];
  return {
    pages,
    findPlace: (sectionId: number | null) =>
      Math.max(
        pages.findIndex((page) => page.sectionId === sectionId),
        0,
      ),
  };
}
