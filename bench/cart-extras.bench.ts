import { CartPage } from '../e2e/support/cart';
import { atMost } from './support/aims';
import { bench, expect, report } from './support/bench';
import { benchModules } from './support/modules';
import { watchRedraws } from './support/redraws';

const customer = { PHPSESSID: 'seed-token-a' };

bench('a promocode', async ({ phone, shop, page }) => {
  const cart = new CartPage(phone, shop);
  const countRedraws = await watchRedraws(page);
  await cart.open([], customer);
  await cart.expectLines('5 700 грн', '1 080 грн', '1 шт');
  await cart.summary.getByRole('button', { name: 'Додати чи обрати' }).click();
  const field = page.getByRole('textbox', { name: 'Ввести промокод' });
  await field.fill('SPORT1');
  await phone.waitForQuiet();

  const { draws, redrawn } = await countRedraws(() => field.press('5'));
  expect(redrawn('TypedPromocode'), JSON.stringify(draws)).toBeGreaterThan(0);
  const outside =
    /^(Cart|Promocodes?(Modal|Block)|BottomSheet|Chip|Price|Discount|Summary|Line|Proposes|Unpaid|Additional)/;
  report('components redrawn outside the sheet by a letter typed into it', redrawn(outside), { aim: 0 });

  await shop.forgetCalls();
  await page.getByRole('button', { name: 'Застосувати' }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await phone.waitForQuiet();
  const asked = await cart.requests();
  report(
    'requests from "Застосувати" to the closed sheet: prices / promocodes / others',
    [
      asked.filter((name) => name.includes('recalculate')).length,
      asked.filter((name) => name.includes('promocodes')).length,
      asked.filter((name) => !/recalculate|promocodes/.test(name)).length,
    ],
    { aim: atMost(1, 1, 0) },
  );
});

bench('proposals in the cart', async ({ phone, shop, page }) => {
  const cart = new CartPage(phone, shop);
  const countRedraws = await watchRedraws(page);
  await cart.open([
    ['plain', 'M', 1],
    ['sale', '27', 1],
  ]);
  await expect(page.getByTestId('proposal-card').first()).toBeAttached();
  await phone.waitForQuiet();
  await shop.forgetCalls();
  const { redrawn } = await countRedraws(async () => {
    await cart.plus(0).click();
    await expect.poll(cart.askedAmounts).toHaveLength(1);
    await phone.waitForQuiet();
  });
  const asked = (await cart.requests()).filter((name) => name.includes('proposes')).length;
  report('requests for proposals / proposal cards redrawn by a tap on plus', [asked, redrawn('EasyProductCard')], {
    aim: [0, 0],
  });
});

benchModules('the QR code', async ({ phone, shop, page, modulesRun }) => {
  const cart = new CartPage(phone, shop);
  const count = async () => (await modulesRun('node_modules/react-native-qrcode-svg/')).length;
  await cart.open([['plain', 'M', 1]]);
  await cart.expectLines('1 200 грн');
  const before = await count();
  await page.getByRole('button', { name: 'Поділитись кошиком' }).click();
  await expect.poll(count).toBeGreaterThan(0);
  report('modules of the QR package run before the share screen is opened', before, { aim: 0 });
});
