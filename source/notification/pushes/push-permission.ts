import type { I18n } from '@lingui/core';
import { unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { device } from '../../platform/device/device';
import { HAS_AUTO_PERMISSIONS } from '../../platform/device/device.constants';
import { push } from '../../platform/push/push';

/** Returns whether the app may show notifications. Asks the customer if necessary. */
export async function requestUserPermission() {
  if (device.os !== 'android' || HAS_AUTO_PERMISSIONS) return true;
  try {
    return await push.requestPermission();
  } catch (error) {
    const scope = 'requestUserPermission > push.requestPermission [notification.models]';
    logger.warn(unknownToError(error).setScope(scope));
    return false;
  }
}

/** Never rejects. */
export const nameNotificationChannel = (i18n: I18n) =>
  push
    .nameChannel(i18n._('Jc6TYr') /* Сповіщення */)
    .catch((error) => logger.warn(unknownToError(error).setScope('nameNotificationChannel [notification.models]')));
