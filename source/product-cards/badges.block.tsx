import { memo } from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { color, indent } from '../components/theme/style.constants';
import { BAGE_HEIGHT, BAGE_WIDTH } from './product-card.constants';
import type { ProductBadges } from './product-marks.model';

type BadgeStyles = { style?: StyleProp<ViewStyle>; textStyle?: StyleProp<TextStyle> };

export const badgesStyles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: BAGE_HEIGHT },
  text: { fontSize: 10, fontWeight: 'bold', textAlign: 'center' },
  primary: {
    minWidth: BAGE_WIDTH,
    paddingHorizontal: indent.mini,
    borderRadius: 3,
    borderBottomRightRadius: 0,
    backgroundColor: color.saleBadge,
  },
  primaryText: { color: color.white },
  secondary: { width: BAGE_WIDTH, borderRadius: 2, borderBottomRightRadius: 0, backgroundColor: color.white },
  secondaryText: { color: color.dark },
  black: { backgroundColor: color.dark },
});

const makeBadge = (look: StyleProp<ViewStyle>, textLook: TextStyle) =>
  memo(function Badge({ value, style, textStyle }: BadgeStyles & { value: string }) {
    return (
      <View style={[badgesStyles.box, look, style]}>
        <Text allowFontScaling={false} style={[badgesStyles.text, textLook, textStyle]}>
          {value}
        </Text>
      </View>
    );
  });

const Primary = makeBadge(badgesStyles.primary, badgesStyles.primaryText);
const Secondary = makeBadge(badgesStyles.secondary, badgesStyles.secondaryText);
const Black = makeBadge([badgesStyles.primary, badgesStyles.black], badgesStyles.primaryText);

const NewArrivals = (styles: BadgeStyles) => <Secondary value="NEW" {...styles} />;
const Image360 = (styles: BadgeStyles) => <Black value="360°" {...styles} />;

/** The small marks that lie over a product's picture. */
export const Badges = { Primary, Secondary, Black, Sale: Primary, NewArrivals, Image360 };

type BadgeRowProps = ProductBadges & BadgeStyles & { rowStyle: StyleProp<ViewStyle> };

/** A product's badges side by side; a tap goes through them. */
export const BadgeRow = memo(function BadgeRow({ isNew, sale, has360, rowStyle, ...badgeStyles }: BadgeRowProps) {
  if (!isNew && !sale && !has360) return null;
  return (
    <View style={[styles.row, rowStyle]}>
      {isNew && <NewArrivals {...badgeStyles} />}
      {sale !== null && <Primary value={sale} {...badgeStyles} />}
      {has360 && <Image360 {...badgeStyles} />}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { position: 'absolute', flexDirection: 'row', gap: indent.small, pointerEvents: 'none' },
});
