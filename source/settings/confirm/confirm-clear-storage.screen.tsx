import { useCartContext } from '../../cart/store/cart.provider';
import { unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { restartApp, RESTART_NOTES } from '../../core/lifecycle/restart-app';
import { clearAsyncStorage } from '../../core/storage/storage';
import { useToaster } from '../../core/toaster/toaster.provider';
import { showAlert } from '../../platform/dialogs/alert';
import type { ScreenProps } from '../../routing/route.types';
import { basket, history } from './confirm.drawings';
import { ConfirmModal } from './confirm.modal';
import { PrivilegesList } from './privileges-list';

export function ConfirmClearStorageScreen({ navigation }: ScreenProps<'confirmClearLocalStorage'>) {
  const { i18n } = useLocalesContext();
  const bug = useToaster((toaster) => toaster.bug);
  const getUnsavedCartKeys = useCartContext((cart) => cart.getUnsavedCartKeys);

  async function clear(done: () => void, cancel: () => void) {
    try {
      // The cart must not lose its lines. Lines that have not been saved to an account yet are stored only on this
      // phone.
      await clearAsyncStorage([...(await getUnsavedCartKeys()), ...RESTART_NOTES]);
    } catch (error) {
      logger.warn(unknownToError(error).setScope('handleClearStorage [confirm-clear-storage.screen]'));
      // Не вдалось очистити лоальне сховище! Спробуйте видалити додаток а потім встановити його повторно
      bug(i18n._('0HZeNI'));
      return cancel();
    }
    done();
    await restartApp();
  }

  return (
    <ConfirmModal
      navigation={navigation}
      title={i18n._('bjDQFC') /* Очистка локального сховища */}
      confirmationText={i18n._('yPhl7F') /* Очистити */}
      onPressConfirm={(done, cancel) =>
        showAlert({
          message: i18n._('kKbL0b'), // Очистити локальне сховище?
          buttons: [
            { text: i18n._('yPhl7F') /* Очистити */, onPress: () => void clear(done, cancel) },
            { text: i18n._('dCOtcF') /* Відміна */, isCancel: true, onPress: cancel },
          ],
        })
      }
    >
      <PrivilegesList
        data={[
          // Процес видалить історію переглядів товарів та очистить локальне сховище. Вам доведеться повторно увійти в свій профіль.
          { icon: history, text: i18n._('Jt1K/0') },
          // Очистка локального сховища не впливає на активні замовлення та не видаляє зміст вашої корзини, для отримання детальної інформації зверніться до служби підтримки
          { icon: basket, text: i18n._('qCtFDb') },
        ]}
      />
    </ConfirmModal>
  );
}
