import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { color, font, indent } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';

type OrderSectionHeadingProps = {
  heading: string;
  /** Stands at the right. */
  subheading?: ReactNode;
};

export function OrderSectionHeading({ heading, subheading }: OrderSectionHeadingProps) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <Text role="heading" style={styles.heading}>
        {heading}
      </Text>
      {subheading}
    </View>
  );
}

/** A part of an order under its heading. */
export function OrderSection({ children, ...heading }: OrderSectionHeadingProps & { children: ReactNode }) {
  const styles = useStyles();
  return (
    <Animated.View entering={FadeIn} exiting={FadeOut}>
      <OrderSectionHeading {...heading} />
      <View style={styles.content}>{children}</View>
    </Animated.View>
  );
}

const useStyles = createStyle(({ colorValue }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: indent.doubleMiddle,
    minHeight: 48,
    paddingHorizontal: indent.default,
  },
  heading: {
    flexShrink: 1,
    fontSize: font.defaultFont,
    fontWeight: '700',
    color: colorValue(color.dark, color.grayLighter),
  },
  content: {
    padding: indent.default,
    borderBottomWidth: 1,
    borderColor: colorValue(color.buttonBorder, color.grayMedial),
    backgroundColor: colorValue(color.white, color.colorBlockColorPrimary),
  },
}));
