import { HomePage } from '../e2e/support/home';
import { barcodes, ScannerPage } from '../e2e/support/scanner';
import { bench, expect, report } from './support/bench';
import { benchModules } from './support/modules';
import { watchRedraws } from './support/redraws';
import { countSteps } from './support/steps';

bench('a scanned barcode', async ({ phone, shop, page }) => {
  const scanner = new ScannerPage(phone, shop);
  await scanner.open();
  await phone.waitForQuiet();
  await shop.forgetCalls();
  const steps = await countSteps(phone, shop, async () => {
    await phone.scan(barcodes.plain);
    for (const name of ['Доступні розміри в магазині', 'Доступні розміри онлайн'])
      await page.getByRole('region', { name }).getByText('M', { exact: true }).waitFor();
  });
  report('sequential requests from a scanned barcode to both lists of sizes', steps, { aim: 3 });
  await phone.waitForQuiet();
  report("requests for the product's size grid", (await shop.calls(/^GET \/sizesGrids\/\d+\/$/)).length, { aim: 1 });
});

bench('a barcode that stays in front of the camera', async ({ phone, shop, page }) => {
  const scanner = new ScannerPage(phone, shop);
  const countRedraws = await watchRedraws(page);
  await scanner.open();
  await phone.waitForQuiet();
  await phone.scan(barcodes.unknown);
  await expect(scanner.toasts).toBeVisible();
  await expect(scanner.camera).toBeVisible();
  await phone.letAppAct();

  await shop.forgetCalls();
  const { redrawn, mounted } = await countRedraws(() =>
    page.evaluate((code) => {
      for (let report = 0; report < 50; report++) window.phone!.scan(code);
    }, barcodes.unknown),
  );
  const figures = [await scanner.lookups(), redrawn() + mounted()];
  report('requests / components drawn for 50 reports of the same barcode', figures, { aim: [0, 0] });
});

benchModules('modules before the scanner opens', async ({ phone, shop, page, modulesRun }) => {
  const home = new HomePage(phone, shop);
  const scanner = new ScannerPage(phone, shop);
  const rooms = ['source/scanner/reading/', 'source/scanner/product/'];
  const countModules = async () => (await Promise.all(rooms.map(modulesRun))).flat().length;

  const askForShop = async (kept: Record<string, unknown>, button: string) => {
    await home.open(kept);
    await home.scannerCard.getByRole('button').click();
    await page.getByRole('button', { name: button }).waitFor();
    await phone.waitForQuiet();
    return countModules();
  };
  const counts = [
    await askForShop({}, 'Каштанова Алея'),
    await askForShop({ PREFFERED_STORE: await scanner.getStore() }, 'Підтвердити'),
  ];
  await scanner.press('Підтвердити');
  await scanner.camera.waitFor();
  expect(await countModules()).toBeGreaterThan(0);
  report("modules of the scanner's screens run before a shop is chosen / confirmed", counts, { aim: [0, 0] });
});
