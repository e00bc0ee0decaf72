import { useUserContext } from '../../account-data/user.provider';
import { useCloseScreen } from '../../components/frame/use-close-screen';
import { useLocalesContext } from '../../core/languages/locales.provider';
import type { ScreenProps } from '../../routing/route.types';
import { AccountForm } from '../account-form';
import { ConfirmPhoneEmailBlock } from './confirm-phone-email.block';
import { useContactCode } from './use-contact-code';
import { useDiscountCard } from './use-discount-card';

/** Adds an e-mail to the account, or replaces the existing one. */
export function EditEmailScreen({ route: { params } }: ScreenProps<'editEmailScreen'>) {
  const { i18n } = useLocalesContext();
  const hasEmail = useUserContext(({ user }) => Boolean(user?.email));
  const close = useCloseScreen();

  const steps = useDiscountCard('email-subscription', { onSuccess: close });
  const { fields, isBusy, isEnterSMSCode, handleSubmit } = useContactCode(steps, {
    send: 'handleSendConfirmationCode [edit-email.screen]',
    check: 'handleActivateEmailCode [edit-email.screen]',
  });

  return (
    <AccountForm
      title={
        hasEmail ? i18n._('dab2/r') /* Змінити електронну пошту */ : i18n._('PJ8/n2') /* Додати електронну пошту */
      }
      onClose={close}
      // Отримати код, який підтверджує, що новий e-mail дійсно належить Вам
      attention={params ? params.description : i18n._('gz3oqR')}
      buttonText={isEnterSMSCode ? i18n._('WHXDcX') /* Підтвердити */ : i18n._('w0eDb7') /* Отримати код */}
      isBusy={isBusy}
      onSubmit={handleSubmit}
    >
      <ConfirmPhoneEmailBlock type="email" {...fields} />
    </AccountForm>
  );
}
