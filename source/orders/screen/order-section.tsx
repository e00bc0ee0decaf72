import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { SectionHeading } from '../../components/text/section-heading';
import { indent } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';

/** A part of an order under its heading. */
export function OrderSection({
  children,
  ...heading
}: ComponentProps<typeof SectionHeading> & { children: ReactNode }) {
  const styles = useStyles();
  return (
    <Animated.View entering={FadeIn} exiting={FadeOut}>
      <SectionHeading {...heading} />
      <View style={styles.content}>{children}</View>
    </Animated.View>
  );
}

const useStyles = createStyle(({ tone }) => ({
  content: {
    padding: indent.default,
    borderBottomWidth: 1,
    borderColor: tone.border,
    backgroundColor: tone.block,
  },
}));
