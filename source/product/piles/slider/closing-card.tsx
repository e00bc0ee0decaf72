import { Trans } from '@lingui/react';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '../../../components/buttons/button';
import { ButtonText } from '../../../components/buttons/button-text';
import { Icon } from '../../../components/icons/icon';
import { color, darkTone, font, getCustomFontSize, indent, lightTone } from '../../../components/theme/style.constants';
import { useThemeContext } from '../../../components/theme/theme.provider';
import { useLocalesContext } from '../../../core/languages/locales.provider';
import { slideStyles } from './slide.styles';

/** The card after the slider's last product. Its button leads to the catalogue. */
export function ClosingCard({ onOpenCatalogue }: { onOpenCatalogue: () => void }) {
  const { i18n } = useLocalesContext();
  const isDark = useThemeContext((theme) => theme.isDark);
  const line = <Text style={[styles.line, isDark && styles.lineDARK]} />;

  return (
    <View style={[slideStyles.card, isDark && slideStyles.cardDARK]}>
      <View style={styles.message}>
        <View style={styles.circle}>
          <Icon name="check" width={20} height={20} fill={color.dark} />
        </View>
        {/* Ви переглянули / всі товари */}
        <Trans id="d5Y75e" components={{ 0: line, 1: line }} />
      </View>
      <Button primary onPress={onOpenCatalogue} style={slideStyles.button}>
        <ButtonText style={slideStyles.buttonText}>{i18n._('Y4Pu5i') /* В каталог */}</ButtonText>
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  message: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingTop: indent.extraLarge2 },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    marginBottom: indent.extraLarge,
    borderRadius: 18,
    backgroundColor: color.yellowAccent,
  },
  line: { fontSize: font.pastDefaultFont, lineHeight: getCustomFontSize(19), fontWeight: 'bold', color: lightTone.ink },
  lineDARK: { color: darkTone.ink },
});
