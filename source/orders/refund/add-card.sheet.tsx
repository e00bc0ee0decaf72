import { StyleSheet, Text, View } from 'react-native';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { BottomSheetModal } from '../../components/sheets/bottom-sheet.modal';
import { indent } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useNavigation } from '../../routing/navigation.model';
import { useRefundStyles } from './refund.styles';

type AddCardSheetProps = { isOpen: boolean; onClose: () => void };

/** Asks the customer to save a bank card, because refunds are paid to the saved card. */
export function AddCardSheet({ isOpen, onClose }: AddCardSheetProps) {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const refundStyles = useRefundStyles();

  const addCard = () => {
    onClose();
    navigate('profileSettingScreen', {});
  };

  return (
    <BottomSheetModal
      isOpen={isOpen}
      onClosed={onClose}
      title={i18n._('r/i5gU') /* Оформити повернення */}
      adjustToContentHeight
    >
      <View style={styles.content}>
        <Text style={[refundStyles.text, styles.text]}>
          {i18n._('kDPCyH') /* Для повернення коштів додайте картку в особистому кабінеті */}
        </Text>
        <Button primary onPress={addCard}>
          <ButtonText>{i18n._('R7doGJ') /* Додати картку */}</ButtonText>
        </Button>
      </View>
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  content: { gap: indent.large, padding: indent.default },
  text: { textAlign: 'center' },
});
