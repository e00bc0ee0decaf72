// Takes screenshots of the gallery's pages, or of those that are named: `npm run gallery buttons prices`.
// Each page gives eight in a folder of its own, and one sheet that shows them side by side.
import { readdirSync, rmSync } from 'node:fs';
import { basename, join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { chromium, type Page } from '@playwright/test';
import { Phone } from '../e2e/support/phone';
import { Shop } from '../e2e/support/shop';
import { phoneBrowser } from '../playwright.config';
import { installBrowser } from './browser';
import { build } from './build';
import { step } from './steps';

const FOLDER = 'dist/gallery';
const HEIGHT = 740;
/** Eight pages are open at once. */
const PATIENCE = 240_000;
const variants = [360, 414].flatMap((width) =>
  (['light', 'dark'] as const).flatMap((theme) => ['ua', 'ru'].map((language) => ({ width, theme, language }))),
);

/** What shows only after a tap gets screenshots of its own: by page, the buttons that open it. */
const scenes: Record<string, string[]> = {
  'cart-sheets': ['Pay in parts', 'Many to pay in parts', 'Unpaid order'],
  forms: ['Date of issue'],
  frame: ['Veil'],
  'product-sizes': ['Shops with'],
  promocodes: ['Promocodes'],
  'seasonal-card': ['Before the sale', 'During the sale', 'After its end'],
  'sheet-routes': ['A route that is a sheet'],
  sheets: ['Fitted', 'Long', 'Two stops', 'Own list', 'Form', 'Bare'],
  toasts: ['Heap of five', 'Success', 'Notification'],
};

const allPages = readdirSync('source/gallery/pages').map((file) => basename(file, '.tsx'));
const asked = process.argv.slice(2);
const unknown = asked.filter((name) => !allPages.includes(name));
if (unknown.length > 0) {
  console.error(`The gallery has no page ${unknown.join(', ')}. It has ${allPages.join(', ')}.`);
  process.exit(1);
}

await installBrowser();
const shop = await Shop.start(await build('page'));
const { launchOptions, ...phoneOptions } = phoneBrowser;
const browser = await chromium.launch(launchOptions);

// Starting the app takes longer than a screenshot, so each variant starts once and walks from page to page.
const phones = await Promise.all(variants.map(openGallery));

for (const name of asked.length > 0 ? asked : allPages) {
  for (const button of ['', ...(scenes[name] ?? [])]) {
    const scene = `${name} ${button}`.trim().replaceAll(' ', '-').toLowerCase();
    const sheet = join(FOLDER, `${scene}.png`);
    const { failed } = await step(sheet, async () => {
      rmSync(join(FOLDER, scene), { recursive: true, force: true });
      await layOut(await Promise.all(phones.map((shoot) => shoot(name, button, scene))), sheet);
    });
    if (failed) process.exitCode = 1;
  }
}
await browser.close();
await shop.close();

/** Gives a function that takes one screenshot in this variant. */
async function openGallery({ width, theme, language }: (typeof variants)[number]) {
  const viewport = { width, height: HEIGHT };
  const page = await browser.newPage({ ...phoneOptions, viewport, colorScheme: theme });
  page.setDefaultTimeout(PATIENCE);
  const phone = new Phone(page, shop);
  await phone.keep({ language });
  const untilCalm = watchRequests(page);
  await phone.open({ gallery: true });

  return async (name: string, button: string, scene: string) => {
    try {
      await page.getByRole('link', { name, exact: true }).dispatchEvent('click');
      if (button) await page.getByRole('button', { name: button }).first().dispatchEvent('click');
      await untilCalm();

      if (button) {
        await untilCalm(); // a sheet swings for longer than a picture fades
      } else {
        // The window grows until it shows all samples.
        const [hidden = 0] = await page
          .getByTestId('samples')
          .evaluateAll((views) => views.map((view) => view.scrollHeight - view.clientHeight));
        await page.setViewportSize({ width, height: HEIGHT + hidden });
        if (hidden > 0) await untilCalm();
      }
      const picture = await page.screenshot({ path: join(FOLDER, scene, `${width}-${theme}-${language}.png`) });

      const [error] = await page.pageErrors();
      await page.clearPageErrors();
      if (error) throw error;
      return `<img width="${width}" src="data:image/png;base64,${picture.toString('base64')}">`;
    } finally {
      // Back to the list at once, where nothing goes on drawing. By an event, since a picker may lie over the bar.
      await page.getByRole('toolbar').getByRole('link').dispatchEvent('click');
      await page.setViewportSize(viewport);
    }
  };
}

/** Gives a function that waits until pictures and data have come, and have had the time to fade in. */
function watchRequests(page: Page) {
  let begun = 0;
  let ended = 0;
  page.on('request', () => begun++);
  page.on('requestfinished', () => ended++);
  page.on('requestfailed', () => ended++);
  return async () => {
    for (let seen = -1; seen !== begun;) {
      seen = ended;
      await page.evaluate(() => new Promise(requestAnimationFrame));
      await setTimeout(500);
    }
  };
}

async function layOut(images: string[], path: string) {
  const page = await browser.newPage();
  page.setDefaultTimeout(PATIENCE);
  await page.setContent(
    `<body style="display:flex;gap:8px;align-items:start;width:max-content;background:gray">${images.join('')}`,
  );
  await page.screenshot({ path, fullPage: true });
  await page.close();
}
