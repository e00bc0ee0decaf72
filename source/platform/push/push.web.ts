import { askPhone, tellPhone } from '../page/phone-records';
import { createSignal } from '../signal';
import type { Push } from './push.types';

const pushes = createSignal<unknown>();
const presses = createSignal<unknown>();
export const receivePush = pushes.send;
export const pressNotification = presses.send;

export const push: Push = {
  async requestPermission() {
    tellPhone('notification', 'requestPermission');
    return askPhone('notificationPermission', true);
  },
  async getToken() {
    tellPhone('notification', 'getToken');
    return 'browser-push-token';
  },
  subscribe: pushes.subscribe,
  subscribeToPresses: presses.subscribe,
  setBadge: async (count) => tellPhone('notification', 'setBadge', count),
};
