import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { Collapsible } from '../../components/scrolling/collapsible';
import { Heading } from '../../components/text/heading';
import { font, indent, lineHeight } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { ErrorLoadingSizes } from '../../product/shops/no-shops.block';
import { SizesItemsLoader } from './sizes-items-loader';

type SizesSectionProps = {
  title: string;
  isLoading: boolean;
  /** How many placeholders to show while the sizes are loading. */
  expectedCount?: number;
  isError: boolean;
  onRetry: () => unknown;
  isEmpty: boolean;
  emptyText: string;
  /** A card for each size. */
  children: ReactNode;
  /** A button below the sizes. */
  action?: ReactNode;
};

/** A heading with sizes below it, or with the reason why no sizes are shown. */
export function SizesSection({
  title,
  isLoading,
  expectedCount = 3,
  isError,
  onRetry,
  isEmpty,
  emptyText,
  children,
  action,
}: SizesSectionProps) {
  const styles = useStyles();

  const renderContent = () => {
    if (isLoading) {
      return (
        <View style={styles.section}>
          <SizesItemsLoader count={expectedCount} />
          {action}
        </View>
      );
    }
    if (isError) return <ErrorLoadingSizes reloadHandler={() => void onRetry()} />;
    if (isEmpty) {
      return (
        <Animated.View entering={FadeIn}>
          <Text style={styles.empty}>{emptyText}</Text>
        </Animated.View>
      );
    }
    return (
      <Animated.View entering={FadeIn} style={styles.section}>
        <View style={styles.cards}>{children}</View>
        {action}
      </Animated.View>
    );
  };

  return (
    <View role="region" aria-label={title} style={styles.section}>
      <Heading level={3}>{title}</Heading>
      <Collapsible isOpen>{renderContent()}</Collapsible>
    </View>
  );
}

const useStyles = createStyle(({ tone }) => ({
  section: { gap: indent.default },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: indent.medial },
  empty: {
    fontSize: font.defaultFont,
    lineHeight: lineHeight.default,
    textAlign: 'center',
    color: tone.ink,
  },
}));
