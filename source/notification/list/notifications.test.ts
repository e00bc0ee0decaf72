import { expect, it, vi } from 'vitest';
import { customerA, customerB, openTestShop } from '../../../test-support/test-shop';
import type { Session } from '../../core/session/session.schema';
import { makeStore } from '../../core/stores/store';
import { createNotificationList, filterNotViewedNotificationsForCount } from './notifications';

const { shop, settle, startApp, readLog } = await openTestShop();

function open(session: Session | null) {
  const app = startApp({ session });
  const { getState } = makeStore(app, createNotificationList);
  const countNew = () => filterNotViewedNotificationsForCount(getState().notifications, getState().notificationsList);
  return { ...app, ...getState(), getState, countNew };
}

it('counts the unseen notifications, and none once all are marked as read', async () => {
  const { getUserNotifications, markAllNotificationsRead, countNew } = open(customerA);

  expect((await getUserNotifications()).notificationsList).toEqual([506, 505, 504, 503, 502]);
  expect(countNew()).toBe(2);

  await markAllNotificationsRead(customerA.id);
  await getUserNotifications();
  expect(countNew()).toBe(0);
});

it('loads the list when a customer signs in, and clears it when they sign out', async () => {
  const { setSession, countNew } = open(null);

  setSession(customerA);
  await vi.waitFor(() => expect(countNew()).toBe(2), { timeout: 4000 });
  setSession(null);

  expect(countNew()).toBe(0);
  await settle();
  expect(await shop.calls('GET /notifications/')).toHaveLength(1);
});

it.each([null, customerB])('does not store a late answer if the session has changed to %o', async (next) => {
  const { getUserNotifications, setSession, getState } = open(customerA);
  await shop.rule({ path: '/notifications/', times: 1, delay: 100 });

  const late = getUserNotifications();
  setSession(next);

  expect((await late).notificationsList).not.toEqual([]);
  expect(getState().notificationsList).toEqual([]);
});

it('keeps the list if loading it again fails', async () => {
  const { getUserNotifications, countNew } = open(customerA);
  await getUserNotifications();
  await shop.rule({ path: '/notifications/', cut: true });

  expect(await getUserNotifications()).toEqual({ notifications: {}, notificationsList: [] });
  expect(countNew()).toBe(2);
  expect(await readLog()).toMatchObject([{ level_name: 'WARN' }]);
});
