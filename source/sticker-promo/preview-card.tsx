import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, View, type TextInputInstance } from 'react-native';
import { useUserContext } from '../account-data/user.provider';
import { Button } from '../components/buttons/button';
import { ButtonText } from '../components/buttons/button-text';
import { color, DEVICE_WIDTH, font, indent } from '../components/theme/style.constants';
import { useBoolean } from '../components/use-boolean';
import { isAborted, unknownToError } from '../core/errors/errors';
import { logger } from '../core/errors/logger';
import { useLocalesContext } from '../core/languages/locales.provider';
import { useToaster } from '../core/toaster/toaster.provider';
import { BLACK_FRIDAY_SUBSCRIBE_KEY, REGEX_EMAIL_WITH_UPPER } from '../core/user/user.constants';
import { keyboard } from '../platform/keyboard/keyboard';
import { invitations, thanks } from './bf2024/lettering';
import { LetteringView } from './bf2024/lettering-view';
import { CardFrame } from './card-frame';
import { EmailField } from './email-field';
import { hidePreviewForGood } from './shown-informers';

/** Invites the customer to leave an e-mail address for the offers of the sale. */
export function PreviewCard() {
  const { i18n, language } = useLocalesContext();
  const promoInformerSubscribe = useUserContext((account) => account.promoInformerSubscribe);
  const warning = useToaster((toaster) => toaster.warning);
  const field = useRef<TextInputInstance>(null);
  const [email, setEmail] = useState('');
  const [isSubscribing, subscribing] = useBoolean();
  const [isSubscribed, subscribed] = useBoolean();

  const askAgain = (message: string) => {
    warning(message);
    keyboard.openFor(field.current);
  };

  const subscribeUser = async () => {
    subscribing.on();
    try {
      await promoInformerSubscribe(email, BLACK_FRIDAY_SUBSCRIBE_KEY);
      // Not awaited: the customer has subscribed, even if the phone can't store this.
      void hidePreviewForGood();
      subscribed.on();
    } catch (failure) {
      if (isAborted(failure)) return;
      const error = unknownToError(failure);
      logger.warn(error.setScope('subscribeUser [sticker-promo.modal]'));
      warning(error.message);
      Keyboard.dismiss();
    } finally {
      subscribing.off();
    }
  };

  const handleSubscribe = () => {
    if (!email) return askAgain(i18n._('6FdX6W')); // Введіть адресу електронної пошти
    if (!REGEX_EMAIL_WITH_UPPER.test(email)) return askAgain(i18n._('OB06/f')); // Перевірте дані в полі «Електронна пошта»
    void subscribeUser();
  };

  if (isSubscribed)
    return (
      <CardFrame key="thanks">
        <LetteringView lettering={thanks[language]} style={styles.thanks} />
      </CardFrame>
    );

  return (
    <CardFrame>
      <LetteringView lettering={invitations[language]} style={styles.invitation} />
      <View style={styles.form}>
        <EmailField inputRef={field} value={email} onChangeText={setEmail} />
        <Button primary isProgress={isSubscribing} onPress={handleSubscribe} style={styles.button}>
          <ButtonText style={styles.buttonText}>{i18n._('WRbfdq') /* Підписатись на знижки */}</ButtonText>
        </Button>
      </View>
    </CardFrame>
  );
}

const FORM_WIDTH = DEVICE_WIDTH - 76;
const THANKS_WIDTH = DEVICE_WIDTH - 88;

const styles = StyleSheet.create({
  invitation: { width: FORM_WIDTH, height: 0.9 * FORM_WIDTH, paddingBottom: indent.doubleMiddle },
  thanks: { width: THANKS_WIDTH, height: 0.73 * THANKS_WIDTH },
  form: { gap: indent.large, width: FORM_WIDTH },
  button: { height: 62, borderWidth: 1, borderColor: color.white },
  buttonText: { fontSize: font.bigFont },
});
