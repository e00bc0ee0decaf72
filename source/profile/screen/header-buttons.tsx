import { Pressable, View } from 'react-native';
import Animated, { type CSSTransitionProperties } from 'react-native-reanimated';
import { getHeaderRow } from '../../components/frame/use-safe-area-indents';
import type { IconName } from '../../components/icons/all-drawings';
import { Icon } from '../../components/icons/icon';
import { PRESSED_OPACITY } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useNavigation } from '../../routing/navigation.model';

/** The buttons for support and settings, at the two ends of the screen's header. */
export function HeaderButtons() {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <HeaderButton
        icon="support"
        label={i18n._('XiEnrG') /* Служба підтримки */}
        onPress={() => navigate('supportScreen')}
      />
      <HeaderButton
        icon="settings"
        label={i18n._('Z3HtMJ') /* Налаштування */}
        onPress={() => navigate('settingsScreen')}
      />
    </View>
  );
}

type HeaderButtonProps = { icon: IconName; label: string; onPress: () => void };

function HeaderButton({ icon, label, onPress }: HeaderButtonProps) {
  const styles = useStyles();
  return (
    <Pressable role="button" aria-label={label} onPress={onPress} style={styles.button}>
      {({ pressed }) => (
        <Animated.View style={[pressed ? styles.pressed : styles.resting, feedback]}>
          <Icon name={icon} width={24} height={24} fill={styles.sign.color} />
        </Animated.View>
      )}
    </Pressable>
  );
}

const feedback: CSSTransitionProperties = { transitionProperty: ['opacity', 'transform'], transitionDuration: 300 };

const useStyles = createStyle(({ insets, tone }) => ({
  row: {
    position: 'absolute',
    top: insets.top,
    right: 0,
    left: 0,
    zIndex: 4,
    flexDirection: 'row',
    justifyContent: 'space-between',
    ...getHeaderRow(insets),
    pointerEvents: 'box-none',
  },
  // Wider than the icon, up to the edge of the screen, so that the button is easy to tap.
  button: { alignItems: 'center', justifyContent: 'center', width: 48 },
  resting: { opacity: 1, transform: [{ scale: 1 }] },
  pressed: { opacity: PRESSED_OPACITY, transform: [{ scale: 0.98 }] },
  sign: { color: tone.ink },
}));
