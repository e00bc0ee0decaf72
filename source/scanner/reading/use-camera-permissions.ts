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

/**
 * Requests access to the camera when the scanner opens. As long as it is refused, checks again whenever the customer
 * returns to the app.
 */
export function useCameraPermissions() {
  const [status, setStatus] = useState<CameraPermissionStatus>();
  const [isCameraPermissionLoading, loading] = useBoolean();
  const showRefusal = useRefusalAlert();
  const explain = useEffectEvent(showRefusal);

  useEffect(() => {
    /** Set when access has been granted or the scanner has been closed. */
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
      // If the customer has left the app without answering the last alert, that alert is still open.
      if (isOver || isExplaining || (found !== 'denied' && found !== 'restricted')) return;
      isExplaining = true;
      void explain(found).then(() => (isExplaining = false));
    }

    void ask(request);
    const unsubscribe = appState.subscribe((state) => {
      // The phone's dialog that asks for access to the camera also puts the app into the background. A customer who has
      // just refused access there needs no alert that explains the refusal.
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
    /** False until the customer has answered the first request. */
    isCameraPermissionRefused: status !== undefined && status !== 'granted',
  };
}

/**
 * Returns the function that tells the customer why the camera can't be used. Its promise resolves when the customer has
 * answered.
 */
function useRefusalAlert() {
  const { i18n } = useLocalesContext();
  const closeScreen = useCloseScreen();
  const isInFront = useIsScreenFocused();

  return (refusal: 'denied' | 'restricted') =>
    new Promise<void>((close) => {
      // The customer may already be typing a code on another screen.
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
