import { useEffect, useEffectEvent, useState } from 'react';
import { useCloseScreen } from '../../components/frame/use-close-screen';
import { useIsScreenFocused } from '../../components/frame/use-is-screen-focused';
import { useBoolean } from '../../components/use-boolean';
import { unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { REGEX_APP_STATE } from '../../core/user/user.constants';
import { cameraPermission } from '../../platform/camera/camera';
import type { CameraPermissionStatus } from '../../platform/camera/camera.types';
import { appState } from '../../platform/device/app-state';
import { showAlert } from '../../platform/dialogs/alert';
import { links } from '../../platform/links/links';

/** Asks for the camera as the scanner opens, and looks again whenever the customer comes back to the app without it. */
export function useCameraPermissions() {
  const [status, setStatus] = useState<CameraPermissionStatus>();
  const [isCameraPermissionLoading, loading] = useBoolean();
  const showRefusal = useRefusalAlert();
  const explain = useEffectEvent(showRefusal);

  useEffect(() => {
    /** The camera may be used, or the scanner has been left. */
    let isOver = false;
    let isAsking = false;
    let isExplaining = false;
    let hasLeftApp = false;

    async function ask(question: () => Promise<void>) {
      isAsking = true;
      await question();
      isAsking = false;
    }

    function take(next: CameraPermissionStatus) {
      if (isOver) return;
      isOver = next === 'granted';
      setStatus(next);
    }

    async function request() {
      try {
        take(await cameraPermission.request());
      } catch (error) {
        logger.warn(unknownToError(error).setScope('requestPermission [use-camera-permissions]'));
        take('denied');
      }
    }

    async function check() {
      let found: CameraPermissionStatus | undefined;
      loading.on();
      try {
        found = await cameraPermission.read();
        if (found === 'not-determined') await request();
        else take(found);
      } catch (error) {
        logger.warn(unknownToError(error).setScope('requestPermissionStatus [use-camera-permissions]'));
      } finally {
        loading.off();
      }
      // He may have left the app without an answer to the last alert.
      if (isOver || isExplaining || (found !== 'denied' && found !== 'restricted')) return;
      isExplaining = true;
      void explain(found).then(() => (isExplaining = false));
    }

    void ask(request);
    const unsubscribe = appState.subscribe((state) => {
      // The phone's own question covers the app as well. Who has just answered it needs no alert.
      if (REGEX_APP_STATE.test(state)) hasLeftApp = !isAsking;
      else if (hasLeftApp && !isAsking && !isOver) void ask(check);
    });
    return () => {
      isOver = true;
      unsubscribe();
    };
  }, [loading]);

  return {
    isCameraPermissionGranted: status === 'granted',
    isCameraPermissionLoading,
    /** Not while the first answer is awaited. */
    isCameraPermissionRefused: status !== undefined && status !== 'granted',
  };
}

/** Says why there is no camera. Ends when the customer has answered. */
function useRefusalAlert() {
  const { i18n } = useLocalesContext();
  const closeScreen = useCloseScreen();
  const isInFront = useIsScreenFocused();

  return (refusal: 'denied' | 'restricted') =>
    new Promise<void>((close) => {
      // He may be typing a code by now.
      if (!isInFront) return close();
      const answer = (act: () => unknown) => () => {
        close();
        act();
      };
      const title = i18n._('5N7j4g'); // Сканування недоступне

      if (refusal === 'restricted') {
        const ok = { text: i18n._('YGYR5R') /* Ок */, onPress: answer(closeScreen) };
        // Додаток не може використовувати камеру, доступ до неї обмежено на цьому пристрої
        return showAlert({ title, message: i18n._('TLhfqV'), buttons: [ok] });
      }
      const cancel = { text: i18n._('dCOtcF') /* Відміна */, isCancel: true, onPress: answer(closeScreen) };
      const settings = { text: i18n._('Z3HtMJ') /* Налаштування */, onPress: answer(openSettings) };
      // У додатку відсутній доступ до камери пристрою
      showAlert({ title, message: i18n._('IAQDq4'), buttons: [cancel, settings] });
    });
}

const openSettings = () =>
  links
    .openAppSettings()
    .catch((error: unknown) => logger.warn(unknownToError(error).setScope('openSettings [use-camera-permissions]')));
