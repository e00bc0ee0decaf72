import { Keyboard } from 'react-native';
import { useCloseScreen } from '../../components/frame/use-close-screen';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useNavigation } from '../../routing/navigation.model';
import type { ScreenProps } from '../../routing/route.types';
import { AccountForm } from '../account-form';
import { ConfirmPhoneEmailBlock } from './confirm-phone-email.block';
import { useContactCode } from './use-contact-code';
import { useDiscountCard } from './use-discount-card';

/** Adds a phone number to the account, then opens the form for a club card if the account has none yet. */
export function AddPhoneScreen({ navigation }: ScreenProps<'addPhoneScreen'>) {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const close = useCloseScreen();

  const steps = useDiscountCard('phone-dc', {
    onSuccess() {
      // If the customer has opened another screen in the meantime, the form for a club card must not cover it.
      if (!navigation.isFocused()) return close();
      Keyboard.dismiss();
      navigate('addEditDiscountScreen', { shouldPop: true });
    },
    onClose: close,
  });
  const { fields, isBusy, isEnterSMSCode, handleSubmit } = useContactCode(steps, {
    send: 'handleSendConfirmationCode [add-phone.screen]',
    check: 'handleActivatePhoneCode [add-phone.screen]',
  });

  return (
    <AccountForm
      title={i18n._('vj1kid') /* Додайте телефон */}
      onClose={close}
      buttonText={isEnterSMSCode ? i18n._('WHXDcX') /* Підтвердити */ : i18n._('LsfdxB') /* Отримати SMS з кодом */}
      isBusy={isBusy}
      onSubmit={handleSubmit}
    >
      <ConfirmPhoneEmailBlock type="phone" {...fields} />
    </AccountForm>
  );
}
