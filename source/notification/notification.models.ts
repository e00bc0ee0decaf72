import type { I18n } from '@lingui/core';
import { unknownToError } from '../core/errors/errors';
import { logger } from '../core/errors/logger';
import type { ToasterContext } from '../core/toaster/toaster.provider';
import { device } from '../platform/device/device';
import { HAS_AUTO_PERMISSIONS } from '../platform/device/device.constants';
import { push } from '../platform/push/push';
import { Navigation } from '../routing/navigation.model';
import { sendEsputnicPushClickEvent, setEsputnicPushDeliveryStatus } from './esputnic-notifications.model';
import { normalizePushPayload, type PushMessage } from './push-message.model';

type DeliveryCallback = (notificationId: string) => void;

const warn = (error: unknown, operation: string) =>
  logger.warn(unknownToError(error).setScope(`${operation} [notification.models]`));

/** Whether the app may show notifications. */
export async function requestUserPermission() {
  if (device.os !== 'android' || HAS_AUTO_PERMISSIONS) return true;
  try {
    return await push.requestPermission();
  } catch (error) {
    warn(error, 'requestUserPermission > push.requestPermission');
    return false;
  }
}

/** Never fails. */
export const nameNotificationChannel = (i18n: I18n) =>
  push.nameChannel(i18n._('Jc6TYr') /* Сповіщення */).catch((error) => warn(error, 'nameNotificationChannel'));

/** Hands the phone's push token to the callback, if there is one. Never fails. */
export async function checkPushNotificationToken(callback: (pushToken: string) => Promise<void>) {
  const pushToken = await push.getToken().catch((error) => warn(error, 'checkPushNotificationToken'));
  if (!pushToken) return;
  await callback(pushToken).catch((error) => warn(error, 'checkPushNotificationToken > callback(token)'));
}

/** The customer has tapped a push, in the app or in the phone's own list. */
function reportTap({ interactionId, url, clickRequestUrl }: PushMessage) {
  void setEsputnicPushDeliveryStatus(interactionId, 'CLICKED');
  if (url) void sendEsputnicPushClickEvent(clickRequestUrl);
}

function notificationProcessing(message: PushMessage, i18n: I18n, markDelivered: DeliveryCallback) {
  reportTap(message);
  markDelivered(message.notificationId);
  void Navigation.navigateFromNotificationURL(message.url, i18n);
}

/** Shows each push that arrives while the app runs as a toast; gives the function that ends it. */
export const configurePushNotification = (
  markDelivered: DeliveryCallback,
  i18n: I18n,
  showToast: ToasterContext['notification'],
) =>
  push.subscribe((payload) => {
    if (!payload) return;
    const message = normalizePushPayload(payload);
    void setEsputnicPushDeliveryStatus(message.interactionId, 'OPENED');
    showToast(message, () => notificationProcessing(message, i18n, markDelivered));
  });

/** A press on a notification that the phone shows. */
export function onNotificationOpenedApp(payload: unknown, i18n: I18n) {
  try {
    const message = normalizePushPayload(payload);
    reportTap(message);
    if (message.url) Navigation.followOutsideLink({ link: message.url, isPressed: true }, i18n);
  } catch (error) {
    warn(error, 'onNotificationOpenedApp');
  }
}
