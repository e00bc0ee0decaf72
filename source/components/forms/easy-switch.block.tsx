import { StyleSheet, Text, View } from 'react-native';
import { getCustomFontSize, indent } from '../theme/style.constants';
import { useTone } from '../theme/theme.provider';
import { SwitchToggle } from './switch-toggle';

type EasySwitchBlockProps = { title: string; setValue: (value: boolean) => void };

export function EasySwitchBlock({ title, setValue }: EasySwitchBlockProps) {
  const { ink } = useTone();
  return (
    <View style={styles.row}>
      <Text style={[styles.title, { color: ink }]}>{title}</Text>
      <SwitchToggle aria-label={title} setValue={setValue} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { flex: 1, marginRight: indent.default, fontSize: getCustomFontSize(16), lineHeight: getCustomFontSize(24) },
});
