import { memo, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { font, indent } from '../theme/style.constants';
import { createStyle } from '../theme/theme.provider';

type SectionHeadingProps = {
  heading: string;
  /** Shown on the right. */
  subheading?: ReactNode;
};

/** The heading above a part of a screen. */
export const SectionHeading = memo(function SectionHeading({ heading, subheading }: SectionHeadingProps) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <Text role="heading" aria-level={2} style={styles.heading}>
        {heading}
      </Text>
      {subheading}
    </View>
  );
});

const useStyles = createStyle(({ tone }) => ({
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
    color: tone.ink,
  },
}));
