import { StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { color, darkTone, font, indent, lightTone, lineHeight } from '../theme/style.constants';
import { useThemeContext } from '../theme/theme.provider';
import { FormSwitch } from './form-switch';

type SwitcherInputBlockProps = {
  title: string;
  value: boolean;
  setValue: (value: boolean) => void;
  isDisabled?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  switchContainerStyle?: StyleProp<ViewStyle>;
};

export function SwitcherInputBlock({
  title,
  value,
  setValue,
  isDisabled,
  style,
  textStyle,
  switchContainerStyle,
}: SwitcherInputBlockProps) {
  const isDark = useThemeContext((theme) => theme.isDark);
  return (
    <View style={[styles.box, isDark && styles.boxDARK, style]}>
      <Text style={[styles.title, isDark && styles.titleDARK, textStyle]}>{title}</Text>
      <View style={[styles.switch, switchContainerStyle]}>
        <FormSwitch aria-label={title} value={value} setValue={setValue} isDisabled={isDisabled} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: indent.default,
    padding: indent.doubleMiddle,
    borderBottomWidth: 1,
    borderBottomColor: color.grayLight,
    backgroundColor: lightTone.block,
  },
  boxDARK: { borderBottomColor: color.grayMedial, backgroundColor: darkTone.block },
  title: { flex: 1, fontSize: font.defaultFont, lineHeight: lineHeight.default, color: lightTone.ink },
  titleDARK: { color: darkTone.ink },
  switch: { marginLeft: indent.default },
});
