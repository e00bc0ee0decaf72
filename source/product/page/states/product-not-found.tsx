import { StyleSheet, Text, View } from 'react-native';
import { font, indent } from '../../../components/theme/style.constants';
import { useTone } from '../../../components/theme/theme.provider';
import { useLocalesContext } from '../../../core/languages/locales.provider';

export function ProductNotFound() {
  const { i18n } = useLocalesContext();
  const { ink } = useTone();
  return (
    <View style={styles.page}>
      <Text role="alert" style={[styles.text, { color: ink }]}>
        {i18n._('QExhsL') /* Товар не знайдений */}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', padding: indent.extraLarge },
  text: { fontSize: font.bigFont, textAlign: 'center' },
});
