import { StyleSheet, View } from 'react-native';
import { FormSwitch } from '../../components/forms/form-switch';
import { Icon } from '../../components/icons/icon';
import { DARK_THEME, indent, LIGHT_THEME } from '../../components/theme/style.constants';
import { useThemeContext, useTone } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';

/** Switches between the light and the dark theme. Disabled while the theme follows the phone. */
export function SettingsScreenThemeSwitch() {
  const { i18n } = useLocalesContext();
  const isDark = useThemeContext((theme) => theme.isDark);
  const isAuto = useThemeContext((theme) => theme.auto);
  const toggleTheme = useThemeContext((theme) => theme.toggleTheme);
  const { ink } = useTone();
  return (
    <View style={styles.row}>
      <Icon name="sun" width={20} height={20} fill={ink} />
      <FormSwitch
        aria-label={i18n._('pzI59u') /* Темна тема */}
        value={isDark}
        isDisabled={isAuto}
        setValue={(isOn) => toggleTheme(isOn ? DARK_THEME : LIGHT_THEME)}
      />
      <Icon name="moon" width={20} height={20} fill={ink} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: indent.medial } });
