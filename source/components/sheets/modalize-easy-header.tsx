import { Pressable, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { color, dimWhenPressed, font, HIT_SLOPS, indent, lineHeight } from '../theme/style.constants';
import { createStyle, useColorValue } from '../theme/theme.provider';

type ModalizeEasyHeaderProps = {
  title?: string;
  titleStyles?: StyleProp<TextStyle>;
  containerStyles?: StyleProp<ViewStyle>;
  closeAction: () => void;
  isCloseDisabled?: boolean;
  /** Whether the header is on a screen instead of a sheet. It is then transparent. */
  isOnScreen?: boolean;
};

/** The header of a sheet: a close cross, and the title below it. */
export function ModalizeEasyHeader({
  title,
  titleStyles,
  containerStyles,
  closeAction,
  isCloseDisabled,
  isOnScreen,
}: ModalizeEasyHeaderProps) {
  const { i18n } = useLocalesContext();
  const ink = useColorValue(color.dark, color.white);
  const styles = useStyles();

  return (
    <View style={[styles.container, !isOnScreen && styles.sheetTop, containerStyles]}>
      <Pressable
        role="button"
        aria-label={i18n._('p+2NGb') /* Закрити */}
        disabled={isCloseDisabled}
        onPress={() => closeAction()}
        style={(state) => [styles.close, dimWhenPressed(state)]}
      >
        <Svg aria-hidden width={14} height={14}>
          <Path d="M1 1l12 12M13 1L1 13" stroke={ink} strokeWidth={1.8} strokeLinecap="round" />
        </Svg>
      </Pressable>
      {Boolean(title) && (
        <Text role="heading" numberOfLines={2} style={[styles.title, { color: ink }, titleStyles]}>
          {title}
        </Text>
      )}
    </View>
  );
}

// Padding enlarges the touch area, because browsers don't support `hitSlop`.
const SLOP = HIT_SLOPS.middle.top;

const useStyles = createStyle(({ tone }) => ({
  container: { paddingBottom: indent.doubleMiddle },
  sheetTop: {
    borderTopLeftRadius: indent.doubleMiddle,
    borderTopRightRadius: indent.doubleMiddle,
    overflow: 'hidden',
    backgroundColor: tone.sheet,
  },
  close: {
    alignSelf: 'flex-end',
    zIndex: 1,
    marginTop: indent.doubleMiddle - SLOP,
    marginRight: indent.doubleMiddle - SLOP,
    marginBottom: -SLOP,
    padding: indent.small + SLOP,
  },
  title: {
    paddingHorizontal: indent.doubleMiddle,
    fontSize: font.largeFont,
    lineHeight: lineHeight.large,
    fontWeight: '700',
    textAlign: 'center',
  },
}));
