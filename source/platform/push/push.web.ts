import { createBufferedEmitter } from '../emitter';
import { askPhone, tellPhone } from '../page/phone-records';
import type { Push } from './push.types';

const pushes = createBufferedEmitter<unknown>();
const presses = createBufferedEmitter<unknown>();
export const receivePush = pushes.send;
export const pressNotification = presses.send;

/**
 * Treats `?press=` in the URL as the press on a notification that started the app. Then removes it from the URL.
 * Otherwise a restart, which reloads the page, would repeat the press, and a phone doesn't do that.
 */
function takeLaunchPress() {
  const address = new URL(location.href);
  const payload = address.searchParams.get('press');
  if (!payload) return;
  address.searchParams.delete('press');
  history.replaceState(null, '', address);
  presses.send(JSON.parse(payload));
}

export const push: Push = {
  async requestPermission() {
    tellPhone('notification', 'requestPermission');
    return askPhone('notificationPermission', true);
  },
  nameChannel: async (name) => tellPhone('notification', 'nameChannel', name),
  async getToken() {
    tellPhone('notification', 'getToken');
    return 'browser-push-token';
  },
  subscribe: pushes.subscribe,
  subscribeToPresses(listener) {
    takeLaunchPress();
    return presses.subscribe(listener);
  },
  setBadge: async (count) => tellPhone('notification', 'setBadge', count),
};
