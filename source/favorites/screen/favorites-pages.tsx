import { memo, useCallback, useMemo, useState, type ReactElement } from 'react';
import type { RefreshControlProps } from 'react-native';
import { useFavoritesContext } from '../../catalog-data/favorites/favorites.provider';
import { useSectionsContext } from '../../catalog-data/sections/sections.provider';
import { FoldingPart } from '../../components/scrolling/folding-part';
import { getFavoritePages } from './favorite-pages';
import { FavoritesListHeaderBlock } from './favorites-list-header';
import { FavoritesPager } from './favorites-pager';

type FavoritesPagesProps = { ids: number[]; hasPile: boolean; refreshControl: ReactElement<RefreshControlProps> };

type Choice = {
  chosenSectionId: number | null;
  /**
   * Counts the taps on tabs. A tap on the tab that is already chosen counts too: it brings back the page that a swipe
   * is about to leave.
   */
  taps: number;
};

/**
 * A page with all favourites, and next to it a page for each section. Taps on tabs and swipes both only choose a
 * section, and the chosen section decides which page is shown.
 */
export const FavoritesPages = memo(function FavoritesPages({ ids, ...list }: FavoritesPagesProps) {
  const favorites = useFavoritesContext((store) => store.favoriteProducts);
  const sections = useSectionsContext((store) => store.sections);
  const { pages, findPlace } = useMemo(() => getFavoritePages(favorites, ids, sections), [favorites, ids, sections]);

  const [{ chosenSectionId, taps }, setChoice] = useState<Choice>({ chosenSectionId: null, taps: 0 });
  const chooseSection = useCallback(
    (id: number | null) => setChoice(({ taps }) => ({ chosenSectionId: id, taps })),
    [],
  );
  const tapSection = useCallback(
    (id: number | null) => setChoice(({ taps }) => ({ chosenSectionId: id, taps: taps + 1 })),
    [],
  );
  const place = findPlace(chosenSectionId);
  const { sectionId } = pages[place]!;
  // Forget a section that has no page any more. If the page returned later, it would replace the one that the customer
  // is looking at by then.
  if (sectionId !== chosenSectionId) chooseSection(sectionId);

  return (
    <>
      <FoldingPart>
        {pages.length > 1 && (
          <FavoritesListHeaderBlock pages={pages} selectedSectionId={sectionId} onSectionSelect={tapSection} />
        )}
      </FoldingPart>
      <FavoritesPager {...list} pages={pages} place={place} taps={taps} onSectionSelect={chooseSection} />
    </>
  );
});
