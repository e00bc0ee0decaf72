import { memo, type ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { Icon } from '../../components/icons/icon';
import { color, DEVICE_WIDTH, dimWhenPressed, font, indent } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import type { OfferChip, OfferType } from './offer-chips';

export const CHIP_HEIGHT = 20;
/** A chip is too small to be tapped easily, so its touch area extends this far above and below it. */
export const CHIP_REACH = indent.medial;
export const CHIP_FADE = 300;

type PromotionItemProps = OfferChip & { onPress: (unique: string) => void };

/** A chip with the server's text about a promotion. A tap opens the promotion's terms. */
export const PromotionItem = memo(function PromotionItem({ type, unique, text, onPress }: PromotionItemProps) {
  const styles = useStyles();
  return (
    <Appearing>
      <Pressable role="button" onPress={() => onPress(unique)} style={styles.touchArea}>
        {(state) => (
          <View style={[styles.chip, { backgroundColor: grounds[type] }, dimWhenPressed(state)]}>
            {type === 'bonus' && <Icon name="bonusBasket" width={16} height={16} fill={color.salesBonusText} />}
            <Text numberOfLines={2} style={styles.text}>
              {text}
            </Text>
          </View>
        )}
      </Pressable>
    </Appearing>
  );
});

/** `percent` is the discount. */
export const SaleBadge = memo(function SaleBadge({ percent }: { percent: number }) {
  const styles = useStyles();
  return (
    <Appearing>
      <View style={[styles.chip, styles.sale]}>
        <Text style={[styles.text, styles.saleText]}>{`-${percent}%`}</Text>
      </View>
    </Appearing>
  );
});

export const NewArrivalsBadge = memo(function NewArrivalsBadge() {
  const styles = useStyles();
  return (
    <Appearing>
      <View style={[styles.chip, styles.new]}>
        <Text style={styles.text}>NEW</Text>
      </View>
    </Appearing>
  );
});

const Appearing = ({ children }: { children: ReactNode }) => (
  <Animated.View entering={FadeIn.duration(CHIP_FADE)}>{children}</Animated.View>
);

const grounds: Record<OfferType, string> = {
  promotion: color.salesPromotionBlock,
  bonus: color.salesBonusBlock,
  promotionCode: color.salesPromotionCodeBlock,
  discountCard: color.salesDiscountCardBlock,
};

const useStyles = createStyle(({ colorValue, tone }) => ({
  touchArea: { marginVertical: -CHIP_REACH, paddingVertical: CHIP_REACH },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: indent.small,
    minHeight: CHIP_HEIGHT,
    maxWidth: DEVICE_WIDTH - 2 * indent.default,
    paddingHorizontal: indent.medial,
    borderRadius: indent.small,
  },
  text: {
    flexShrink: 1,
    fontSize: font.smallFont,
    fontWeight: '500',
    color: tone.ink,
  },
  sale: { width: 44, paddingHorizontal: 0, backgroundColor: color.saleBadge },
  saleText: { fontWeight: 'bold', color: color.white },
  new: { backgroundColor: colorValue(color.grayLight, color.darkPrimaryThumb) },
}));
