import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  type SharedValue,
} from 'react-native-reanimated';
import { indent } from '../../components/theme/style.constants';
import { CLIPPED } from '../../platform/views/overflow';
import { BarcodeBlock } from '../barcode/barcode-drawer';
import { DC_WIDTH, DRAWER_SPRING } from './card-geometry.constants';
import { ClubCardBonusInfo } from './club-card-bonus-info';
import { ProfileCardBlock } from './profile-card';

const BONUSES_HEIGHT = 80;
/**
 * How far the card is shifted towards the bonuses page while that page is open, so that a part of the card is visible
 * there. On its own page the card isn't shifted, so that the barcode stays on whole pixels.
 */
const PEEK = indent.default - 0.6 * DC_WIDTH;

type CardPageProps = { scrollOffset: SharedValue<number>; isSnaped: boolean; openCardPage: () => void };

/** The club card. When the pager has stopped at it, its barcode and its discounts slide out from under it. */
export const CardPage = memo(function CardPage({ scrollOffset, isSnaped, openCardPage }: CardPageProps) {
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateX: interpolate(scrollOffset.get(), [0, DC_WIDTH], [PEEK, 0], 'clamp') }],
  }));

  const height = useSharedValue(0);
  useEffect(() => height.set(withSpring(isSnaped ? BONUSES_HEIGHT : 0, DRAWER_SPRING)), [isSnaped, height]);
  const strip = useAnimatedStyle(() => ({ height: height.get(), opacity: height.get() / BONUSES_HEIGHT }));

  return (
    <Animated.View style={[styles.column, slide]}>
      <ProfileCardBlock onPress={openCardPage} />
      <View style={styles.drawer}>
        <BarcodeBlock isShow={isSnaped} />
        <Animated.View style={[styles.strip, strip]}>
          <ClubCardBonusInfo />
        </Animated.View>
      </View>
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  column: { alignSelf: 'center', width: DC_WIDTH },
  drawer: { marginHorizontal: indent.doubleMiddle },
  strip: { justifyContent: 'flex-end', ...CLIPPED },
});
