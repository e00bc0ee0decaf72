import { StyleSheet, Text, View } from 'react-native';
import { color, font, indent } from '../../../components/theme/style.constants';
import { useColorValue } from '../../../components/theme/theme.provider';
import { useLocalesContext } from '../../../core/languages/locales.provider';

export function ProductNotFound() {
  const { i18n } = useLocalesContext();
  const ink = useColorValue(color.dark, color.grayLighter);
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
