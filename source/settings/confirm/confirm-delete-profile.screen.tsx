import { StyleSheet, View } from 'react-native';
import { useSignOut } from '../../account/session/use-sign-out';
import { useCloseWithSession } from '../../account/use-close-with-session';
import { indent } from '../../components/theme/style.constants';
import { useBoolean } from '../../components/use-boolean';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useExclusiveTask } from '../../core/stores/use-exclusive-task';
import { showAlert } from '../../platform/dialogs/alert';
import type { ScreenProps } from '../../routing/route.types';
import { SwitchOptionBlock } from '../switch-option.block';
import { bin, parcel } from './confirm.drawings';
import { ConfirmModal } from './confirm.modal';
import { PrivilegesList } from './privileges-list';

export function ConfirmDeleteProfileScreen({ navigation }: ScreenProps<'confirmDeleteProfile'>) {
  const { i18n } = useLocalesContext();
  const { deleteProfile } = useSignOut();
  useCloseWithSession();
  const [shouldUnsubscribe, unsubscription] = useBoolean();
  const { isBusy, run } = useExclusiveTask();

  async function handlePressDeleteProfile(done: () => void, cancel: () => void) {
    await run('handlePressDeleteProfile [confirm-delete-profile.screen]', async () => {
      await deleteProfile(shouldUnsubscribe);
      done();
    });
    cancel();
  }

  return (
    <ConfirmModal
      navigation={navigation}
      title={i18n._('2wX2lF') /* Видалення профілю */}
      confirmationText={i18n._('3JzM8K') /* Видалити */}
      onPressConfirm={(done, cancel) =>
        showAlert({
          message: i18n._('S6t6Zj'), // Ви точно бажаєте видалити профіль?
          buttons: [
            { text: i18n._('zga9sT') /* OK */, onPress: () => void handlePressDeleteProfile(done, cancel) },
            { text: i18n._('dCOtcF') /* Відміна */, isCancel: true, onPress: cancel },
          ],
        })
      }
    >
      <PrivilegesList
        data={[
          // Ваші персональні дані та історія замовлень будуть видалені без можливості відновлення.
          { icon: bin, text: i18n._('OU+UuI') },
          // Видалення профілю не впливає на активні замовлення, для отримання інформації зверніться до служби підтримки.
          { icon: parcel, text: i18n._('YuFZWA') },
        ]}
      />
      <View style={styles.switch}>
        <SwitchOptionBlock
          title={i18n._('Yy4UsY') /* Відмовитись від всіх розсилок */}
          value={shouldUnsubscribe}
          onValueChange={unsubscription.set}
          disabled={isBusy}
        />
      </View>
    </ConfirmModal>
  );
}

const styles = StyleSheet.create({ switch: { marginTop: indent.big, paddingHorizontal: indent.big } });
