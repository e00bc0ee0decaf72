import { Text, View } from 'react-native';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { BottomSheetModal } from '../../components/sheets/bottom-sheet.modal';
import { font, indent, lineHeight } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';

type UnpaidOrdersModalProps = {
  isOpen: boolean;
  onClosed: () => void;
  onOpenChange?: (isOpen: boolean) => void;
  onPress: () => void;
};

export function UnpaidOrdersModal({ onPress, ...sheet }: UnpaidOrdersModalProps) {
  const { i18n } = useLocalesContext();
  const styles = useStyles();
  return (
    <BottomSheetModal title={i18n._('7bvrtX') /* У вас є неоплачене замовлення */} adjustToContentHeight {...sheet}>
      <View style={styles.content}>
        <Text style={styles.text}>
          {/* Ми зберегли створене раніше замовлення. Залишився один крок до бажаної покупки. */}
          {`${i18n._('I3dyvN')}. ${i18n._('5pTfYc')}.`}
        </Text>
        <Button primary onPress={onPress}>
          <ButtonText>{i18n._('WAtyj9') /* Оплатити попереднє замовлення */}</ButtonText>
        </Button>
      </View>
    </BottomSheetModal>
  );
}

const useStyles = createStyle(({ tone }) => ({
  content: { gap: indent.large, padding: indent.default, paddingTop: 0 },
  text: {
    fontSize: font.defaultFont,
    lineHeight: lineHeight.default,
    textAlign: 'center',
    color: tone.ink,
  },
}));
