import { memo, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedReaction,
  useAnimatedStyle,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { ArrowLeftRounded } from '../../components/icons/icon';
import { color, convertHexToRgba, DEVICE_WIDTH, HIT_SLOPS, indent } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { CARD_INDENT, DC_HEIGHT } from './card-geometry.constants';

const SIZE = 30;
const ICON_SIZE = 16;
/** The arrow is visible only if the pager is less than this many points away from a page. */
const NEAR = 5;
const PAGES = [0, DEVICE_WIDTH];

type PagerArrowProps = {
  scrollOffset: SharedValue<number>;
  openCardPage: () => void;
  openBonusesPage: () => void;
};

/** A button to the other page, at the right edge of the first page and at the left edge of the second. */
export const PagerArrow = memo(function PagerArrow({ scrollOffset, openCardPage, openBonusesPage }: PagerArrowProps) {
  const { i18n } = useLocalesContext();
  const [isAtCard, setIsAtCard] = useState(false);
  useAnimatedReaction(
    () => scrollOffset.get() >= DEVICE_WIDTH / 2,
    (isNow, wasBefore) => {
      if (isNow !== wasBefore) scheduleOnRN(setIsAtCard, isNow);
    },
  );

  const place = useAnimatedStyle(() => {
    const offset = scrollOffset.get();
    return {
      opacity: interpolate(offset, [0, NEAR, DEVICE_WIDTH - NEAR, DEVICE_WIDTH], [1, 0, 0, 1]),
      transform: [
        { translateX: interpolate(offset, PAGES, [0, SIZE + 2 * indent.medial]) },
        { rotate: `${interpolate(offset, PAGES, [180, 0], 'clamp')}deg` },
      ],
    };
  });

  return (
    <Animated.View style={[styles.place, place]}>
      <Pressable
        role="button"
        aria-label={isAtCard ? i18n._('LfZ3cp') /* Повернутись назад */ : i18n._('KUhEzZ') /* Відкрити картку */}
        testID="pager-arrow"
        hitSlop={HIT_SLOPS.middle}
        onPress={isAtCard ? openBonusesPage : openCardPage}
        style={[styles.button, !isAtCard && styles.overCard]}
      >
        <ArrowLeftRounded
          width={ICON_SIZE}
          height={ICON_SIZE}
          fill={isAtCard ? INK_ON_GROUND : INK_ON_CARD}
          style={styles.icon}
        />
      </Pressable>
    </Animated.View>
  );
});

const INK_ON_CARD = convertHexToRgba(color.white, 0.7);
const INK_ON_GROUND = convertHexToRgba(color.black, 0.3);

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    top: CARD_INDENT + (DC_HEIGHT - SIZE) / 2,
    left: DEVICE_WIDTH - SIZE - indent.medial,
    zIndex: 1,
  },
  button: { alignItems: 'center', justifyContent: 'center', width: SIZE, height: SIZE, borderRadius: SIZE / 2 },
  // Moves the arrow to the centre, because its drawing fills only the left half of its box.
  icon: { left: ICON_SIZE / 5 },
  overCard: { backgroundColor: convertHexToRgba(color.white, 0.1) },
});
