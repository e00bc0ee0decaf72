import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from '@playwright/test';
import { branchDraft, customer, writeDraft } from './support/checkout';
import { barcodes } from './support/scanner';
import { expectScreen } from './support/screens';
import { expect, test } from './support/test';

const ORDER = '/order/information/1001/%2B380501234567/';
const SCANNER = ['Сканировать товар', 'ZELVORA Под'];

/**
 * A route, the link that starts the app on the way there if one does, and what the customer taps from then on, by a
 * part of its name. A number is a label before the camera.
 */
type Way = [route: string, link: string, ...steps: string[]];

const customerWays: Way[] = [
  ['main', ''],
  ['productList', '/catalog/obuv/male/'],
  ['filtersModal', '/catalog/obuv/male/', 'Фильтры'],
  ['searchScreen', '', 'Поиск'],
  ['product', '/product/rich/'],
  ['basket', '/basket/'],
  ['basket', '/basket/', 'Добавить или выбрать'],
  ['basket', '/basket/', 'Оплатить частями'],
  ['shareCartScreen', '/basket/', 'Поделиться корзиной'],
  ['createOrder', '/basket/', 'Оформить заказ'],
  ['selectCity', '/basket/', 'Оформить заказ', 'Населенный пункт'],
  ['order', ORDER],
  ['cancelOrderScreen', ORDER, 'Отказаться от заказа'],
  ['barcodeScannerScreen', '', ...SCANNER],
  ['aboutScannedProductScreen', '', ...SCANNER, barcodes.sale],
  ['profile', '', 'Ещё'],
  ['profile', '', 'Ещё', 'Открыть карту'],
  ['settingsScreen', '', 'Ещё', 'Настройки', 'Язык'],
  ['profileSettingScreen', '', 'Ещё', 'Редактировать'],
  ['subscriptionsSettingsScreen', '', 'Ещё', 'Редактировать', 'Настройки подписок'],
];
const guestWays: Way[] = [
  ['profile', '', 'Ещё'],
  ['favoritesScreen', '', 'Избранное'],
  ['basket', '', 'Корзина'],
];

const EXCEPTIONS = [
  'color-contrast', // The design sets the colours.
  'scrollable-region-focusable', // Only a browser's keyboard has to get there.
  'label-content-name-mismatch', // A pile of cards is a picture, prices and all.
];

/** In Ukrainian for everybody: what customers have typed, a language's own name, and one link. */
const UKRAINIAN = /textbox .*|Українська|Детальна інформація/g;

/** What axe calls serious or critical, with the elements. */
async function findFaults(page: Page) {
  // Otherwise axe opens a second tab, behind which the app would hardly be drawn.
  const { violations } = await new AxeBuilder({ page }).setLegacyMode().disableRules(EXCEPTIONS).analyze();
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .map(({ id, nodes }) => [id, ...nodes.map(({ html }) => html)]);
}

/** What takes a tap, but has no role or no name. Axe does not know what takes one. */
const findMute = (page: Page) =>
  page.evaluate(() =>
    [...document.querySelectorAll<HTMLElement>('[tabindex="0"]')]
      .filter((element) => {
        const props = Object.entries(element).find(([key]) => key.startsWith('__reactProps'))?.[1];
        const isTapped = props?.onClick && element.checkVisibility() && !element.closest('[aria-hidden=true]');
        const isNamed = element.ariaLabel || element.innerText || element.querySelector('[aria-label]');
        return isTapped && !(element.role && isNamed);
      })
      .map((element) => element.outerHTML),
  );

for (const [visitor, kept, ways] of [
  ['a customer', { ...customer, orderFormData: writeDraft(branchDraft) }, customerWays],
  ['a guest', {}, guestWays],
] as const)
  for (const [route, link, ...steps] of ways)
    test(`a screen reader tells ${visitor} all of ${[route, ...steps].join(' › ')}`, async ({ phone, page }) => {
      await phone.keep({ ...kept, language: 'ru' });
      await phone.open({ link });
      for (const step of steps) {
        if (Number(step)) await phone.scan(step);
        else
          await page
            .getByRole('button', { name: step })
            .or(page.getByRole('tab', { name: step }))
            .first()
            .click();
      }
      await expectScreen(page, route);
      await phone.waitForQuiet();
      expect(await findFaults(page)).toEqual([]);
      expect(await findMute(page)).toEqual([]);
      const texts = await page.locator('body').ariaSnapshot();
      expect(texts.replace(UKRAINIAN, '')).not.toMatch(/[іїєґ]/i);
    });
