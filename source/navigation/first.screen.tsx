import { Pressable, StyleSheet, Text, View } from 'react-native';
import { color, font, indent, lineHeight } from '../components/style.constants';
import { useThemeContext } from '../components/theme.provider';
import { useLocalesContext } from '../core/locales.provider';
import { useSettingsContext } from '../core/settings.provider';
import { useLoad } from '../core/use-load';

export function FirstScreen() {
  const { i18n } = useLocalesContext();
  const isDark = useThemeContext((theme) => theme.isDark);
  const getSettings = useSettingsContext((settings) => settings.getSettings);
  const outletName = useSettingsContext(({ settings }) => settings.OutletName);
  const newGoods = useSettingsContext(({ settings }) => settings.NewGoods);
  const { error, reload } = useLoad(() => getSettings(), [getSettings]);
  const text = [styles.text, isDark && styles.textDARK];

  return (
    <View style={[styles.screen, isDark && styles.screenDARK]}>
      <Text role="heading" style={text}>
        Zelvora
      </Text>
      {outletName && <Text style={text}>{outletName}</Text>}
      {newGoods && <Text style={text}>{newGoods}</Text>}
      {error && (
        <>
          <Text style={text}>{error.message}</Text>
          <Pressable role="button" onPress={() => void reload()}>
            <Text style={text}>{i18n._('nuijKr') /* Оновити */}</Text>
          </Pressable>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', gap: indent.large, padding: indent.large, backgroundColor: color.white },
  screenDARK: { backgroundColor: color.colorBlockWhite },
  text: { fontSize: font.defaultFont, lineHeight: lineHeight.default, textAlign: 'center', color: color.graphite },
  textDARK: { color: color.colorBlockGrayLight },
});
