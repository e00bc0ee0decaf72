import { memo, useLayoutEffect, useRef, useState, type ReactElement } from 'react';
import {
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type RefreshControlProps,
  type ScrollViewInstance,
} from 'react-native';
import { PAGED_SCROLLING } from '../../components/scrolling/paged-scrolling.constants';
import { DEVICE_WIDTH } from '../../components/theme/style.constants';
import { PagedScrollView } from '../../platform/scrolling/paged-scroll-view';
import type { FavoritesPage } from './favorite-pages';
import { FavoritesListBlock } from './favorites-list';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;
type FavoritesPagerProps = {
  pages: FavoritesPage[];
  /** Of the page to show. */
  place: number;
  /** Another number, and the page is to come into view, wherever a swipe has got to. */
  taps: number;
  /** The customer has swiped to another page. */
  onSectionSelect: (sectionId: number | null) => void;
  hasPile: boolean;
  refreshControl: ReactElement<RefreshControlProps>;
};

/** The pages side by side. Only those that can be seen hold their cards, and a page that returns begins at its top. */
export const FavoritesPager = memo(function FavoritesPager({
  pages,
  place,
  taps,
  onSectionSelect,
  hasPile,
  refreshControl,
}: FavoritesPagerProps) {
  const view = useRef<ScrollViewInstance>(null);
  /** Where the pager stands or is heading. */
  const aim = useRef({ pages, place, taps });
  /** The finger has moved it last, so wherever it comes to rest is what the customer wants to see. */
  const isSwiped = useRef(false);
  const shown = pages[place]!.sectionId;
  const [inView, setInView] = useState([shown]);

  const scrollToAim = (animated: boolean) => view.current?.scrollTo({ x: aim.current.place * DEVICE_WIDTH, animated });

  useLayoutEffect(() => {
    const before = aim.current;
    aim.current = { pages, place, taps };
    if (place === before.place && taps === before.taps) return;
    isSwiped.current = false;
    // A page that others have pushed aside stays before the customer's eyes.
    scrollToAim(pages === before.pages);
  }, [pages, place, taps]);

  const follow = ({ nativeEvent }: ScrollEvent) => {
    const offset = nativeEvent.contentOffset.x;
    const passing = pages.filter((_, index) => Math.abs(offset - index * DEVICE_WIDTH) < DEVICE_WIDTH - 1);
    setInView((before) => {
      // On the way to a tapped tab the pages between are not worth their cards.
      const next = passing
        .map(({ sectionId }) => sectionId)
        .filter((sectionId) => isSwiped.current || sectionId === shown || before.includes(sectionId));
      return next.join() === before.join() ? before : next;
    });
  };

  const rest = ({ nativeEvent }: ScrollEvent) => {
    const reached = Math.round(nativeEvent.contentOffset.x / DEVICE_WIDTH);
    const page = pages[reached];
    if (!page || reached === aim.current.place) return;
    if (!isSwiped.current) return scrollToAim(true);
    aim.current = { pages, place: reached, taps };
    onSectionSelect(page.sectionId);
  };

  return (
    <PagedScrollView
      ref={view}
      testID="favorites-pager"
      {...PAGED_SCROLLING}
      snapToInterval={DEVICE_WIDTH}
      disableIntervalMomentum
      onScroll={follow}
      onScrollBeginDrag={() => {
        isSwiped.current = true;
      }}
      onMomentumScrollEnd={rest}
    >
      {pages.map(({ sectionId, ids }) => (
        <View key={sectionId} style={styles.page}>
          {(sectionId === shown || inView.includes(sectionId)) && (
            <FavoritesListBlock
              ids={ids}
              isOfAll={sectionId === null}
              hasPile={hasPile && sectionId === null}
              refreshControl={refreshControl}
            />
          )}
        </View>
      ))}
    </PagedScrollView>
  );
});

const styles = StyleSheet.create({ page: { width: DEVICE_WIDTH } });
