/*
 * Checks product cards in a gallery list that reuses its cards while scrolling. Most tests find a
 * card by its product's slug, swipe or tap it, and then compare scroll offsets, the current dot or
 * the parameters of the opened product page. Tests that need other products write them to the shop
 * before the gallery opens or before it loads again. Routes that hold or break requests are
 * likewise set up before opening, so that loading states can be seen. Because cards are reused,
 * much of the file looks for traces of the previous product: old offsets, picture counts or
 * prices.
 */
import type { Locator, Page } from '@playwright/test';
import { drag } from './support/gestures';
import { expectScreen, readRouteParams } from './support/screens';
import { expect, test } from './support/test';

/**
 * Lists only the fields that the tests read. When products are written back, spreading keeps their
 * other fields.
 */
type Product = { id: number; unique: string; images: string[] };

const GALLERY = { gallery: 'product-cards' };
/**
 * The slug is on the sample around the card. The locator is resolved anew at each use, so it finds
 * whichever card the sample holds at that moment.
 */
const getCard = (page: Page, slug: string) => page.getByTestId(`sample-${slug}`).getByTestId('product-card');
/**
 * Gives the position of the current dot among its siblings, so the first picture is 0.
 */
const getSlide = (card: Locator) =>
  card.getByTestId('card-dot-current').evaluate((dot) => [...dot.parentElement!.children].indexOf(dot));
/**
 * Scroll offsets can be fractional, and the tests compare them with exact multiples of the picture
 * width, 162.
 */
const getOffset = (scroller: Locator) => scroller.evaluate((node) => Math.round(node.scrollLeft));

/** Scrolls the list down until the card is in the middle of the screen, and returns the card. */
async function reach(page: Page, slug: string) {
  const card = getCard(page, slug);
  // The list may not contain a distant card yet, so each attempt scrolls 500 pixels further and
  // looks again. It only ever scrolls down: to reach a card further up, a test must first set the
  // list back to the top.
  await expect(async () => {
    if (!(await card.isVisible())) await page.getByTestId('samples').evaluate((list) => (list.scrollTop += 500));
    await expect(card).toBeVisible({ timeout: 500 });
  }).toPass({ intervals: [0] });
  // In the middle of the screen, the card is clear of the edges, where a drag or tap could miss
  // it.
  await card.evaluate((node) => node.scrollIntoView({ block: 'center' }));
  return card;
}

test("a tap on a card's picture opens the product at that picture; a swipe or the heart opens nothing", async ({
  phone,
  page,
}) => {
  await phone.open(GALLERY);
  const card = getCard(page, 'sale');
  const pictures = card.getByTestId('card-pictures');

  for (const slide of [1, 2]) {
    // A drag of 130 pixels is shorter than a picture, so the offset reaches 162 and then 324 only
    // if the scroller snaps to the next picture. Waiting for that keeps the second drag from
    // starting halfway.
    await drag(pictures, { x: -130 });
    await expect.poll(() => getOffset(pictures)).toBe(162 * slide);
  }
  await expect.poll(() => getSlide(card)).toBe(2);
  await drag(card.getByTestId('card-sizes'), { x: -70 });
  await expect.poll(() => getOffset(card.getByTestId('card-sizes'))).toBeGreaterThan(0);
  await card.getByTestId('heart').tap();
  await expect(card.getByTestId('heart')).toBeChecked();
  // Checked after two picture swipes, a swipe over the sizes and a tap on the heart: none of them
  // may have opened the product.
  await expectScreen(page, 'gallery');

  await pictures.tap();
  expect(await readRouteParams(page, 'product')).toMatchObject({
    unique: 'sale',
    initialSwiperSlide: 2,
    list: 'gallery',
    displayOption: 'default',
    product: { price: 4000, salePrice: 3000 },
  });

  await phone.pressBack();
  await expect(card).toBeVisible();
  // Coming back must not reset the card: 324 is two pictures of 162, the same place as before the
  // tap.
  await expect.poll(() => getOffset(pictures)).toBe(324);
  expect(await getSlide(card)).toBe(2);
});

for (const [what, slug, find] of [
  ['label', 'new', (card: Locator) => card.getByText('ТІЛЬКИ В ZELVORA')],
  ['badge', 'sale', (card: Locator) => card.getByText('-25%')],
  ['text', 'plain', (card: Locator) => card.getByText('1 200 грн')],
] as const) {
  test(`a tap on the ${what} of a product card opens the product`, async ({ phone, page }) => {
    await phone.open(GALLERY);
    // Labels and badges let the tap through to the picture.
    await find(getCard(page, slug)).tap({ force: true });
    // Nothing was swiped here, so the product opens at its first picture wherever the card was
    // tapped.
    expect(await readRouteParams(page, 'product')).toMatchObject({ unique: slug, initialSwiperSlide: 0 });
  });
}

test('the mouse wheel scrolls a product card to its next picture', async ({ phone, page }) => {
  await phone.open(GALLERY);
  const card = getCard(page, 'plain');
  await card.getByTestId('card-pictures').hover();
  await page.mouse.wheel(130, 0);
  await expect.poll(() => getSlide(card)).toBe(1);
});

test('a reused card shows its new product, with pictures and sizes scrolled to their start', async ({
  phone,
  page,
  shop,
}) => {
  test.slow();
  const products = await shop.read<Product[]>('products');
  await phone.open(GALLERY);
  // These two cards are left scrolled away from their start. If a reused card kept its offset, the
  // checks below would find it.
  for (const slug of ['sale', 'new']) {
    await drag(getCard(page, slug).getByTestId('card-pictures'), { x: -130 });
    await expect.poll(() => getOffset(getCard(page, slug).getByTestId('card-pictures'))).toBe(162);
    await drag(getCard(page, slug).getByTestId('card-sizes'), { x: -70 });
  }

  const expectFresh = async (slug: string) => {
    const card = getCard(page, slug);
    const [first] = products.find(({ unique }) => unique === slug)!.images;
    // Takes the bare file name, so "a/b/shoe.jpg" becomes "shoe". The pattern then finds it in the
    // picture's address whatever surrounds it.
    const name = first!.split('/').at(-1)!.replace('.jpg', '');
    await expect(card.locator('img').first()).toHaveAttribute('src', new RegExp(name));
    await expect(card.getByTestId('picture-placeholder')).toHaveCount(0);
    // From here on, values are read once without waiting, because a reused card must already be at
    // its start and not move there later.
    expect(await getSlide(card)).toBe(0);
    expect(await getOffset(card.getByTestId('card-pictures'))).toBe(0);
    expect(await getOffset(card.getByTestId('card-sizes'))).toBe(0);
  };

  // The slugs have to follow the order of the list, since reaching a card only scrolls down.
  for (const slug of ['last-piece', 'one-size', 'no-grid', 'unpublished', 'unpublished-available', 'trash']) {
    await reach(page, slug);
    await expectFresh(slug);
  }
  // Shows that a placeholder does appear when a picture fails, so its absence in the checks above
  // means something.
  await expect((await reach(page, 'broken-picture')).getByTestId('picture-placeholder')).toBeVisible();
  await reach(page, 'bare');
  // Back at the top, "sale" and "new" are among the cards checked. They were swiped earlier and
  // must start afresh too.
  await page.getByTestId('samples').evaluate((list) => (list.scrollTop = 0));
  for (const slug of ['plain', 'sale', 'new', 'outlet']) await expectFresh(slug);
});

test('swipes and taps on a reused card apply to the product that the card shows now', async ({ phone, page, shop }) => {
  test.slow();
  // Only the product "trash" keeps more than two pictures, so the card that is reused for it has to adapt.
  const products = await shop.read<Product[]>('products');
  const withTwo = (product: Product) => ({ ...product, images: product.images.slice(0, 2) });
  await shop.write(
    'products',
    products.map((product) => (product.unique === 'trash' ? product : withTwo(product))),
  );
  const { id, images } = products.find(({ unique }) => unique === 'trash')!;
  await phone.open(GALLERY);
  // Stopping at these samples on the way down gives the list cards with two pictures that it can
  // reuse for "trash".
  for (const slug of ['plain', 'last-piece', 'no-grid']) await reach(page, slug);
  const card = await reach(page, 'trash');
  const pictures = card.getByTestId('card-pictures');
  await expect(pictures).toHaveCSS('overflow-x', 'auto');

  // The offsets go to 162, 324 and 486. A card that still had the limit of a two-picture product
  // would stop at 162.
  for (const slide of [1, 2, 3]) {
    await drag(pictures, { x: -100 });
    await expect.poll(() => getOffset(pictures)).toBe(162 * slide);
  }
  // The scroll width must match the picture count of "trash" exactly, with no empty room after the
  // last picture.
  expect(await pictures.evaluate((node) => node.scrollWidth)).toBe(162 * images.length);

  await card.getByTestId('heart').tap();
  await expect(card.getByTestId('heart')).toBeChecked();
  await card.getByRole('link').tap();
  // The id shows that the tap uses the current product, and slide 3 that the card has counted all
  // three swipes.
  expect(await readRouteParams(page, 'product')).toMatchObject({ product: { id }, initialSwiperSlide: 3 });

  await phone.pressBack();
  // When the card of "trash" is reused for a product with fewer pictures, its scroll width must shrink.
  await reach(page, 'bare');
  // Measures every card now in the list, because the test can't tell which of them showed "trash".
  // The widest may have room for two pictures, 324 pixels.
  const widths = await page.getByTestId('card-pictures').evaluateAll((all) => all.map((node) => node.scrollWidth));
  expect(Math.max(...widths)).toBe(162 * 2);
});

test('a card shows the new price, sizes and stock after the products have been loaded again', async ({
  phone,
  page,
  shop,
}) => {
  await phone.open(GALLERY);
  await expect(getCard(page, 'plain')).toContainText('1 200 грн');

  // With a price of 1200, the new 600 gives the badge -50%. The sizes are written as XL, S but
  // must be shown as S, XL. "sale" loses its whole stock.
  const changes: Record<string, object> = {
    plain: { salePrice: 600, sizes: { XL: 1, S: 1 } },
    sale: { sizes: {}, totalSizesAmount: 0 },
  };
  const products = await shop.read<Product[]>('products');
  // Products without an entry in the changes stay as they are, since spreading undefined adds
  // nothing.
  await shop.write(
    'products',
    products.map((product) => ({ ...product, ...changes[product.unique] })),
  );
  await page.getByText('load again').tap();

  await expect(getCard(page, 'plain').getByTestId('price')).toHaveText('600 грн');
  await expect(getCard(page, 'plain')).toContainText('-50%');
  // The texts of the size elements are joined without spaces, so "SXL" stands for S followed by
  // XL.
  await expect(getCard(page, 'plain').getByTestId('card-sizes')).toHaveText('SXL');
  await expect(getCard(page, 'sale').getByText('Немає в наявності')).toHaveCount(2);
});

test('a long price is not cut off', async ({ phone, page, shop }) => {
  const dear = { price: 1_250_000, salePrice: 1_199_000 };
  const products = await shop.read<Product[]>('products');
  await shop.write(
    'products',
    products.map((product) => (product.unique === 'plain' ? { ...product, ...dear } : product)),
  );
  await phone.open(GALLERY);
  // A ratio of 1 fails as soon as a part of the price is clipped by an element around it, even if
  // the text is in the page.
  await expect(getCard(page, 'plain').getByText('1 250 000 грн')).toBeInViewport({ ratio: 1 });
});

test('reference data that loads later than the cards is added to them without moving anything', async ({
  phone,
  page,
}) => {
  // Requests for reference data wait for this promise, while the products load as usual. That
  // keeps the cards in their unfinished state for as long as the test needs.
  const late = Promise.withResolvers<void>();
  await page.route(/\/api\/.*(brands|buttons|manual|promotions)/i, async (route) => {
    await late.promise;
    await route.continue();
  });
  await phone.open(GALLERY);
  const card = getCard(page, 'new');
  await expect(card).toContainText('1 200 грн');
  // Makes sure the reference data is really missing at the first measurement. Otherwise the
  // comparison at the end would prove nothing.
  await expect(card).not.toContainText(/Vaskiro|NEW|22см/);
  // The price is measured as well as the card, because content could shift inside a card whose own
  // box stays the same.
  const measure = () => Promise.all([card.boundingBox(), card.getByTestId('price').boundingBox()]);
  const before = await measure();

  late.resolve();
  for (const text of ['Vaskiro', 'NEW', '22см']) await expect(card).toContainText(text);
  // The promotion picture must have arrived too before the second measurement, as late content
  // anywhere in the list could still push the cards.
  await expect(getCard(page, 'black-friday').getByAltText('Black Friday')).toBeAttached();
  expect(await measure()).toEqual(before);
});

test.describe('360° preview', () => {
  test.slow();
  // Matches a single frame of a preview, so holding or failing it leaves the other frames to load
  // normally.
  const FRAME = /-f5-/;
  // Counts the animations on the film element itself. A preview that has stopped or not yet
  // started has none.
  const isTurning = (card: Locator) =>
    card.getByTestId('preview-360-frames').evaluate((film) => film.getAnimations().length > 0);

  test('a 360° preview turns only after all its frames have loaded, and only while it is visible', async ({
    phone,
    page,
  }) => {
    const slow = Promise.withResolvers<void>();
    await page.route(FRAME, (route) => slow.promise.then(() => route.continue()));
    await phone.open(GALLERY);
    const card = await reach(page, 'view-360');

    const countMissing = () =>
      card.locator('img').evaluateAll((all: HTMLImageElement[]) => all.filter(({ complete }) => !complete).length);
    await expect(card.getByRole('progressbar')).toBeVisible();
    // Exactly one missing image means that the other frames are complete, so the held frame alone
    // keeps the preview from turning.
    await expect.poll(countMissing).toBe(1);
    expect(await isTurning(card)).toBe(false);

    slow.resolve();
    await expect.poll(() => isTurning(card)).toBe(true);
    await expect(card.getByRole('progressbar')).toHaveCount(0);

    await card.getByTestId('preview-360').tap();
    // A preview has no picture position to pass on, so the parameter must be absent, not 0.
    expect(await readRouteParams(page, 'product')).not.toHaveProperty('initialSwiperSlide');
    // While the product page covers the card, its frames are taken out. They return, and turn
    // again, after going back.
    await expect(card.getByTestId('preview-360-frames')).toHaveCount(0);
    await phone.pressBack();
    await expect.poll(() => isTurning(card)).toBe(true);

    // Scrolls the card out of sight, but so little that the list doesn't remove it.
    await page.getByTestId('samples').evaluate((list) => (list.scrollTop += 560));
    // The card is still in the list here, so the frames are gone because it is out of sight, not
    // because it was removed.
    await expect(card.getByTestId('preview-360')).toBeAttached();
    await expect(card.getByTestId('preview-360-frames')).toHaveCount(0);
  });

  test('if a 360° frame fails to load, only its card shows a placeholder, and loads again when back in view', async ({
    phone,
    page,
  }) => {
    // Only the first request for the frame fails. The route then steps aside, so a later attempt
    // can succeed.
    await page.route(FRAME, (route) => route.abort(), { times: 1 });
    // On such a low screen, scrolling to the next samples takes the failed card out of view.
    await page.setViewportSize({ width: 360, height: 500 });
    await phone.open(GALLERY);
    const card = await reach(page, 'view-360');
    await expect(card.getByTestId('picture-placeholder')).toBeVisible();
    await expect(card.getByRole('progressbar')).toHaveCount(0);

    const empty = await reach(page, 'view-360-empty');
    await expect(empty.getByTestId('card-pictures')).toBeVisible();
    const next = await reach(page, 'video-360-frames');
    // The failure must stay with its own card: another preview further down still turns.
    await expect.poll(() => isTurning(next)).toBe(true);

    // Returning to the top is needed because reaching a card only scrolls down. It also brings the
    // failed card into view a second time, which has to start the new attempt.
    await page.getByTestId('samples').evaluate((list) => (list.scrollTop = 0));
    await expect(getCard(page, 'plain')).toBeVisible();
    await reach(page, 'view-360');
    await expect.poll(() => isTurning(card)).toBe(true);
    await expect(card.getByTestId('picture-placeholder')).toHaveCount(0);
  });

  test('a 360° preview shows a placeholder and stops loading if all its frames fail to load', async ({
    phone,
    page,
  }) => {
    const refusal = Promise.withResolvers<void>();
    // The frames are held first and fail together later. If they failed at once, the progress bar
    // could vanish before the test has seen it.
    await page.route(/-f\d+-/, (route) => refusal.promise.then(() => route.abort()));
    await phone.open(GALLERY);
    const card = await reach(page, 'view-360');
    await expect(card.getByRole('progressbar')).toBeVisible();

    refusal.resolve();
    // The loading state must end even though no frame has arrived, or the card would show progress
    // forever.
    await expect(card.getByRole('progressbar')).toHaveCount(0);
    await expect(card.getByTestId('picture-placeholder').last()).toBeVisible();
  });
});
