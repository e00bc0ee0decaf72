import type { Page } from '@playwright/test';
import type { Phone } from './support/phone';
import { findBadge } from './support/screens';
import type { Shop } from './support/shop';
import { expect, test } from './support/test';
import { expectNoToast, holdToasts } from './support/toasts';

const customer = { PHPSESSID: 'seed-token-a' };
const HAND_OVER = 'POST /users/savePushToken/';

const findToast = (page: Page) => page.getByRole('alert');

async function start(phone: Phone, kept: Record<string, unknown> = {}) {
  await holdToasts(phone.page);
  await phone.keep(kept);
  await phone.open();
  await expect(phone.page.getByTestId('tab-bar')).toBeVisible();
  // The tabs are drawn a moment before the app starts to handle pushes.
  await expect.poll(() => phone.records('notification')).toContainEqual(expect.objectContaining({ name: 'setBadge' }));
}

/**
 * The reports that the marketing service and the chain have received about pushes. They are sorted, because they may be
 * sent in any sequence.
 */
const readReports = async (shop: Shop) =>
  (await shop.calls(/ \/(marketing|notifications\/delivered)\//))
    .map(({ method, path, body }) => `${method} ${path} ${(body as { status?: string } | null)?.status ?? ''}`.trim())
    .sort();

const readScreens = async (phone: Phone) =>
  (await phone.records('analytics'))
    .filter(({ name }) => name === 'logScreenView')
    .map(({ data }) => (data as { screen_class: string }).screen_class);

const readAttributes = async (phone: Phone) => (await phone.records('marketing')).map(({ data }) => data);

const createPush = (shop: Shop) => ({
  es_title: 'Новинки для бігу',
  es_content: 'Свіжі моделі вже в каталозі.',
  es_link_raw: `${shop.url}/ua/catalog/krosivki/genders-all/`,
  es_link: `${shop.url}/marketing/click/7`,
  es_interaction_id: 'push-7',
  'gcm.message_id': '505',
});
const FOLLOWED = 'GET /marketing/click/7';
const CLICKED = 'PUT /marketing/v1/interactions/push-7/status CLICKED';
const OPENED = 'PUT /marketing/v1/interactions/push-7/status OPENED';
const DELIVERED = 'PUT /notifications/delivered/505/';

for (const [who, kept, marks] of [
  ['a guest', {}, []],
  ['a customer', customer, [DELIVERED]],
] as const) {
  test(`if ${who} taps a push twice, its link opens, and nothing is reported twice`, async ({ phone, shop, page }) => {
    await start(phone, kept);
    await phone.receivePush(createPush(shop));
    await expect(findToast(page)).toHaveText('Новинки для бігуСвіжі моделі вже в каталозі.');
    // Both taps are made in one call. Otherwise, the toast could be gone on a busy machine, and the second tap would
    // hit the screen below.
    await findToast(page)
      .getByRole('button')
      .evaluate((card: HTMLElement) => [card.click(), card.click()]);

    await expect.poll(() => readScreens(phone)).toContain('productListFromNotification');
    await expectNoToast(findToast(page));
    await expect.poll(() => readReports(shop)).toEqual([FOLLOWED, CLICKED, OPENED, ...marks]);
  });

  test(`if ${who} taps a push without title and link, the tap is reported, and nothing opens`, async ({
    phone,
    shop,
    page,
  }) => {
    await start(phone, kept);
    await phone.receivePush({ ...createPush(shop), es_title: undefined, es_link_raw: undefined });
    await expect(findToast(page)).toContainText('Тобі повідомлення');
    await findToast(page).tap();

    await expectNoToast(findToast(page));
    await expect.poll(() => readReports(shop)).toEqual([CLICKED, OPENED, ...marks]);
    await expect(page.getByTestId('tab-indexTab')).toHaveAttribute('aria-selected', 'true');
  });
}

test('a push from the shop itself opens its product, and is not reported to the marketing service', async ({
  phone,
  shop,
  page,
}) => {
  await start(phone, customer);
  await phone.receivePush(null);
  await phone.receivePush({
    notification: { title: 'Знижка' },
    data: { url: '/product/sale/', notificationId: '505' },
  });
  await expect(findToast(page)).toHaveText('Знижка');
  await findToast(page).tap();

  await expect.poll(() => readScreens(phone)).toContain('product');
  await expect.poll(() => readReports(shop)).toEqual([DELIVERED]);
});

test('pressing a system notification opens its link, but does not mark the notification as read', async ({
  phone,
  shop,
  page,
}) => {
  await start(phone, customer);
  await phone.pressNotification({ data: { ...createPush(shop), notificationId: '505' } });

  await expect.poll(() => readScreens(phone)).toContain('productListFromNotification');
  await expect.poll(() => readReports(shop)).toEqual([FOLLOWED, CLICKED]);
  await expectNoToast(findToast(page));
});

test('a notification that starts the app opens its link after the loading screen', async ({ phone, shop }) => {
  await shop.rule({ path: '/auth/', delay: 1000 });
  await phone.keep(customer);
  await phone.open({ press: { data: createPush(shop) } });

  await expect.poll(() => readScreens(phone)).toContain('productListFromNotification');
  await expect.poll(() => readReports(shop)).toEqual([FOLLOWED, CLICKED]);
});

test('a push without text is only reported to the marketing service, and its id cannot change the endpoint', async ({
  phone,
  shop,
  page,
}) => {
  await start(phone, { SET_NOTIFICATIONS_TOKEN: 'kept-push-token' });
  const isoTime = expect.stringMatching(/^\d{4}-.*T.*\.\d{3}Z$/);
  for (const id of ['..', '.', '../../contacts?all']) await phone.receivePush({ es_interaction_id: id });

  await expect
    .poll(() => shop.calls(/^PUT/))
    .toMatchObject([
      {
        path: '/marketing/v1/interactions/..%2F..%2Fcontacts%3Fall/status',
        headers: { authorization: 'Basic shop-server', 'content-type': 'application/json' },
        body: { status: 'OPENED', time: isoTime, token: 'kept-push-token' },
      },
    ]);
  await expectNoToast(findToast(page));
});

test('the marketing service learns only the language and the gender of a guest', async ({ phone, shop, page }) => {
  await start(phone, { language: 'ru' });

  expect(await readAttributes(phone)).toEqual([
    { languageCode: 'ru-RU', fields: [{ key: 'ЛИЧНЫЕ_ДАННЫЕ.ПОЛ', value: 'м' }] },
  ]);
  expect((await phone.records('notification')).map(({ name, data }) => [name, data]).sort()).toEqual([
    ['nameChannel', 'Уведомления'],
    ['requestPermission', null],
    ['setBadge', 0],
  ]);
  expect(await shop.calls(/notifications|savePushToken/)).toEqual([]);
  await expect(findBadge(page, 'profileTab')).toBeHidden();
});

test('a customer has a profile badge and is registered for pushes, but is a guest once the session ends', async ({
  phone,
  shop,
  page,
}) => {
  await start(phone, { ...customer, CITY: 'lvov' });

  await expect(findBadge(page, 'profileTab')).toHaveText('2');
  await expect
    .poll(() => shop.calls(HAND_OVER))
    .toMatchObject([
      { code: 200, body: { notificationsToken: 'browser-push-token', platform: 'android', location: 'lvov' } },
    ]);
  const userAttributes = {
    phone: '+380501234567',
    email: 'olena@example.com',
    firstName: 'Олена',
    lastName: 'Коваленко',
    fields: [
      { key: 'ЛИЧНЫЕ_ДАННЫЕ.ДЕНЬ_РОЖДЕНИЯ', value: '1990-05-14' },
      { key: 'ЛИЧНЫЕ_ДАННЫЕ.ПОЛ', value: 'ж' },
    ],
  };
  expect(await readAttributes(phone)).toEqual([{ externalUserId: '101', user: { userAttributes } }]);

  await shop.write('sessions', []);
  await phone.receivePush({ es_title: 'Новинки', 'gcm.message_id': '505' });
  await findToast(page).tap();

  await expect(findBadge(page, 'profileTab')).toBeHidden();
  await expect.poll(async () => (await readAttributes(phone)).slice(1)).toMatchObject([{ languageCode: 'uk-UA' }]);
  expect(await shop.calls(HAND_OVER)).toHaveLength(1);
});

test('on the stage server, neither push token nor customer data is sent, but reports about pushes are', async ({
  phone,
  shop,
  stage,
  page,
}) => {
  await start(phone, { ...customer, env: 'stage' });
  await expect(page.getByTestId('tab-profileTab')).toContainText('STAGE');
  await expect(findBadge(page, 'profileTab')).toHaveText('2');
  await expect.poll(async () => (await phone.records('notification')).map(({ name }) => name)).toContain('getToken');

  await phone.receivePush(createPush(shop));

  await expect.poll(() => readReports(shop)).toEqual([OPENED]);
  expect([...(await shop.calls(HAND_OVER)), ...(await stage.calls(HAND_OVER))]).toEqual([]);
  expect(await readAttributes(phone)).toEqual([]);
});
