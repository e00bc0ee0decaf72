import { lazy, memo, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useUserContext } from '../../account-data/user.provider';
import { Freeze } from '../../platform/views/freeze';
import { Collapsible } from '../../components/scrolling/collapsible';
import { DEVICE_WIDTH } from '../../components/theme/style.constants';
import type { CardPager } from '../pager/use-card-pager';
import { LoaderFallback } from '../screen/loader-fallback';
import { TabColumn, type TabColumnProps } from './tab-column';

const BonusesBlock = lazy(() => import('../bonuses/bonuses-page').then((file) => ({ default: file.BonusesBlock })));
const BonusesEmptyBlock = lazy(() =>
  import('../bonuses/bonuses-empty').then((file) => ({ default: file.BonusesEmptyBlock })),
);

type ProfileDiscountContentBlockProps = Pick<CardPager, 'scrollOffset' | 'isFreezeLeft' | 'isFreezeRight'> &
  TabColumnProps;

/** Two columns that slide with the pager above: the customer's lists and the bonuses. */
export const ProfileDiscountContentBlock = memo(function ProfileDiscountContentBlock({
  scrollOffset,
  isFreezeLeft,
  isFreezeRight,
  ...lists
}: ProfileDiscountContentBlockProps) {
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateX: -Math.min(Math.max(scrollOffset.get(), 0), DEVICE_WIDTH) }],
  }));
  return (
    // `Collapsible` follows the height of the taller column. A frozen column has no height, but keeps its width in the
    // row.
    <Collapsible isOpen>
      <Animated.View style={[styles.row, slide]}>
        <View style={styles.column}>
          <Freeze freeze={isFreezeLeft}>
            <TabColumn {...lists} />
          </Freeze>
        </View>
        <View style={styles.column}>
          <Freeze freeze={isFreezeRight}>
            <BonusesColumn />
          </Freeze>
        </View>
      </Animated.View>
    </Collapsible>
  );
});

function BonusesColumn() {
  const hasCard = useUserContext(({ user }) => Boolean(user?.card));
  return <Suspense fallback={<LoaderFallback />}>{hasCard ? <BonusesBlock /> : <BonusesEmptyBlock />}</Suspense>;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', width: 2 * DEVICE_WIDTH },
  column: { width: DEVICE_WIDTH },
});
