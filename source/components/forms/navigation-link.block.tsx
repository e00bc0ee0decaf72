import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { Icon } from '../icons/icon';
import { LoaderDots } from '../loading/loader-dots';
import { indent } from '../theme/style.constants';
import { useThemeContext } from '../theme/theme.provider';
import { navItemStyles as look } from './nav-item.styles';

type NavigationLinkProps = {
  onPress: () => void;
  title?: string;
  /** A second line. The title above it is then smaller. */
  text?: string;
  /** Shown before the title, for example an icon. */
  children?: ReactNode;
  hideArrowRight?: boolean;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /** Shows dots instead of the text, and ignores taps. */
  isLoading?: boolean;
  disabled?: boolean;
};

const dimming = { transitionProperty: 'opacity', transitionDuration: 150 } as const;

/** A row that opens something when it is tapped. */
export function NavigationLink({
  onPress,
  title,
  text,
  children,
  hideArrowRight = false,
  style,
  titleStyle,
  isLoading = false,
  disabled = false,
}: NavigationLinkProps) {
  const isDark = useThemeContext((theme) => theme.isDark);
  const titleLook = [look.navItemTitle, isDark && look.navItemTitleDARK, !text && look.navItemTitleSingle, titleStyle];

  return (
    <Pressable role="button" aria-busy={isLoading} disabled={disabled || isLoading} onPress={() => onPress()}>
      {({ pressed }) => (
        <Animated.View
          style={[look.navItem, styles.row, isDark && look.navItemDARK, style, dimming, { opacity: pressed ? 0.6 : 1 }]}
        >
          {!!children && <View style={look.navItemChildren}>{children}</View>}
          <View style={look.navItemTextWrap}>
            {!!title && (
              <Text numberOfLines={1} style={titleLook}>
                {title}
              </Text>
            )}
            {!!text && !isLoading && (
              <Text numberOfLines={1} style={[look.navItemText, isDark && look.navItemTextDARK]}>
                {text}
              </Text>
            )}
          </View>
          {isLoading && <LoaderDots style={styles.dots} />}
          {!hideArrowRight && <Icon name="arrowRightRounded" width={15} height={15} style={look.icon} />}
        </Animated.View>
      )}
    </Pressable>
  );
}

// The row's own padding would leave no room for two lines.
const styles = StyleSheet.create({ row: { paddingVertical: 0 }, dots: { marginRight: indent.small } });
