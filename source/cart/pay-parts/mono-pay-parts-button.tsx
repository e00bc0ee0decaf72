import { Text, View } from 'react-native';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { Icon } from '../../components/icons/icon';
import { font, indent, lineHeight } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';

export function MonoPayPartsButton({ onPress, isProgress }: { onPress: () => void; isProgress?: boolean }) {
  const { i18n } = useLocalesContext();
  const styles = useStyles();
  return (
    <View style={styles.block}>
      <Button isProgress={isProgress} onPress={onPress} style={styles.button}>
        <Icon name="monobank" width={18} height={18} />
        <ButtonText>{i18n._('VL5v/W') /* Оплатити частинами */}</ButtonText>
      </Button>
      <Text style={styles.note}>{i18n._('quuTxp') /* У кошику є товари якї ви можете оплатити частинами */}</Text>
    </View>
  );
}

const useStyles = createStyle(({ tone }) => ({
  block: { gap: indent.medial },
  button: { gap: indent.medial, borderWidth: 1, borderColor: tone.border },
  note: {
    fontSize: font.middleFont,
    lineHeight: lineHeight.preDefault,
    textAlign: 'center',
    color: tone.paleInk,
  },
}));
