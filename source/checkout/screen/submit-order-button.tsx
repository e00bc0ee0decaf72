import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { isPaymentOf } from '../../core/delivery/payment-kind.model';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useOrderFormContext } from '../form/order-form.provider';
import { useCheckoutStyles } from './checkout.styles';

type SubmitOrderButtonProps = { isDisabled: boolean; isProgress: boolean; onPress: () => void };

export function SubmitOrderButton({ isDisabled, isProgress, onPress }: SubmitOrderButtonProps) {
  const { i18n } = useLocalesContext();
  const styles = useCheckoutStyles();
  const paymentMethod = useOrderFormContext(({ form }) => form.paymentMethod);

  const getCaption = () => {
    if (isPaymentOf(paymentMethod, 'bankApp')) return i18n._('VrPxas'); // Замовити та оплатити частинами
    if (isPaymentOf(paymentMethod, 'atDoor')) return i18n._('1S0yT4'); // Замовити з післяплатою
    return i18n._('KJhNod'); // Замовити та оплатити
  };

  return (
    <Button
      primary
      testID="submit-order"
      disabled={isDisabled}
      isProgress={isProgress}
      onPress={onPress}
      style={styles.submit}
    >
      <ButtonText>{getCaption()}</ButtonText>
    </Button>
  );
}
