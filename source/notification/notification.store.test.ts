import { expect, it, vi } from 'vitest';
import { customerA, customerB, openTestShop } from '../../test-support/test-shop';
import type { Session } from '../core/session/session.schema';
import { createNotificationStore, filterNotViewedNotificationsForCount } from './notification.store';

const { shop, kept, settle, startApp, readLog } = await openTestShop();

const HAND_OVER = '/users/savePushToken/';

function open(session: Session | null) {
  const app = startApp({ session, language: 'ru' });
  const { getState } = createNotificationStore(app, 'ru');
  const countNew = () => filterNotViewedNotificationsForCount(getState().notifications, getState().notificationsList);
  return { ...app, ...getState(), getState, countNew };
}

it('counts what the customer has not seen, until he has read it all', async () => {
  const { getUserNotifications, markAllNotificationsRead, countNew } = open(customerA);

  expect((await getUserNotifications()).notificationsList).toEqual([506, 505, 504, 503, 502]);
  expect(countNew()).toBe(2);

  await markAllNotificationsRead(customerA.id);
  await getUserNotifications();
  expect(countNew()).toBe(0);
});

it('loads the list of whoever comes and drops it when he leaves', async () => {
  const { setSession, countNew } = open(null);

  setSession(customerA);
  await vi.waitFor(() => expect(countNew()).toBe(2), { timeout: 4000 });
  setSession(null);

  expect(countNew()).toBe(0);
  await settle();
  expect(await shop.calls('GET /notifications/')).toHaveLength(1);
});

it.each([null, customerB])('keeps a late answer for the customer who has left from %o', async (next) => {
  const { getUserNotifications, setSession, getState } = open(customerA);
  await shop.rule({ path: '/notifications/', times: 1, delay: 100 });

  const late = getUserNotifications();
  setSession(next);

  expect((await late).notificationsList).not.toEqual([]);
  expect(getState().notificationsList).toEqual([]);
});

it('keeps the list when it cannot be loaded anew', async () => {
  const { getUserNotifications, countNew } = open(customerA);
  await getUserNotifications();
  await shop.rule({ path: '/notifications/', cut: true });

  expect(await getUserNotifications()).toEqual({ notifications: {}, notificationsList: [] });
  expect(countNew()).toBe(2);
  expect(await readLog()).toMatchObject([{ level_name: 'WARN' }]);
});

it.each([
  ['"lvov"', 'lvov'],
  ['{"id":1}', 'kiev'],
])('hands the push token over from the city %s, and knows it at the next start', async (city, location) => {
  kept.set('CITY', city);
  await open(customerA).setNotificationsToken('push');

  expect(await shop.calls(`POST ${HAND_OVER}`)).toMatchObject([
    { query: { token: customerA.token }, body: { notificationsToken: 'push', locale: 'ru', location }, code: 200 },
  ]);
  expect(kept.get('SET_NOTIFICATIONS_TOKEN')).toBe('"push"');
  const { getNotificationData, getState } = open(null);
  await getNotificationData();
  expect(getState().notificationToken).toBe('push');
});

it('hands nothing over without both tokens', async () => {
  await open(null).setNotificationsToken('push');
  await open(customerA).setNotificationsToken('push', '');
  await open(customerA).setNotificationsToken('');
  expect(await shop.calls()).toEqual([]);
});

it('keeps no push token that the server has refused, and logs neither token', async () => {
  await shop.rule({ path: HAND_OVER, envelope: { code: 400, status: 'error' } });

  await expect(open(customerA).setNotificationsToken('push-token')).rejects.toThrow('Ошибка при отправке запроса');

  expect([...kept.keys()]).toEqual(['protected.PHPSESSID']);
  const log = await readLog();
  expect(log).toHaveLength(1);
  expect(log[0]?.message).not.toMatch(/seed-token|push-token/);
});
