import { text } from '../shop-server/texts';
import { ProductPage } from './support/product-page';
import { expectScreen, readLog } from './support/screens';
import { expect, test as base } from './support/test';

const OFFERS = '/products-service/:unique/promotions/';
const TERMS = '/promotions/:unique/';

/** The parts of the product page that describe the product itself, unlike the recommendations. */
class Details extends ProductPage {
  get offers() {
    return this.screen.getByTestId('product-offers');
  }
  get description() {
    return this.screen.getByTestId('product-description');
  }
  get sheet() {
    return this.page.getByRole('dialog');
  }

  /** Presses the button that opens a screen, and returns that screen. */
  async visit(name: string, route: string) {
    await this.button(name).click();
    await expectScreen(this.page, route);
    return this.page.getByTestId(`screen-${route}`);
  }
}

const test = base.extend<{ details: Details }>({
  async details({ phone, shop }, use) {
    const details = new Details(phone, shop);
    await details.leaveOutRelated();
    await use(details);
  },
});

test.describe('offer chips', () => {
  for (const [slug, ...texts] of [
    ['sale', '-25%', 'Знижка 5% за Клубною карткою', '2700 грн з бонусами'],
    ['new', 'NEW', 'Знижка 10% за Клубною карткою', 'Знижка 15% з кодом SPORT15'],
    ['black-friday', '-25%', 'Знижка 25%'],
    ['bare'],
    ['out-of-stock'],
  ] as const) {
    test(`offer chips of the product "${slug}": ${texts.join(', ') || 'none'}`, async ({ details }) => {
      await details.open(slug);
      if (texts.length > 0) await expect(details.offers).toHaveText(texts.join(''));
      else await expect(details.offers).toHaveCount(0);
    });
  }

  test('offer chips calculate prices, but leave "-60%" as it is, and are hidden if the promocode is missing', async ({
    details,
    shop,
  }) => {
    await shop.rule({
      path: OFFERS,
      data: {
        discountCard: { productDescription: 'З кодом [promocode]' },
        promotionCode: {
          productDescription: 'Знижки (до -60%) з [promocode]: [price-price/3] грн',
          promocode: 'TOP-9',
        },
      },
    });
    await details.open('plain');
    await expect(details.offers).toHaveText('Знижки до -60% з TOP-9: 800 грн');
  });

  test("an offer chip opens a promotion's terms, where links do nothing, but a button leads to its products", async ({
    details,
    phone,
    page,
  }) => {
    await details.open('plain');
    await details.button('Знижка 10% за Клубною карткою').click();
    const terms = details.sheet.getByTestId('html-view').contentFrame();
    await expect(terms.getByRole('heading')).toHaveText('Знижка за Клубною карткою');
    await terms.getByRole('link', { name: 'Детальніше на сайті' }).click();
    await phone.letAppAct();
    await expect(terms.getByRole('listitem').first()).toHaveText('До 10 % на товари за повною ціною.');
    expect(await phone.records('openAddress')).toEqual([]);

    await details.sheet.getByRole('button', { name: 'Подивитись всі акційні товари' }).click();
    await expectScreen(page, 'productList', {
      headerTitle: 'Знижка за Клубною карткою',
      filterParams: { promotions: ['klubna-kartka'] },
    });
    await expect(page.getByTestId('product-card').filter({ visible: true }).first()).toBeVisible();
  });

  test('an offer chip whose terms fail to load does not show the terms of another promotion', async ({
    details,
    shop,
    page,
  }) => {
    await details.open('plain');
    await details.button('Знижка 10% за Клубною карткою').click();
    await expect(details.sheet.getByTestId('html-view')).toBeVisible();
    await details.sheet.getByRole('button', { name: 'Закрити' }).click();
    await expect(details.sheet).toHaveCount(0);

    await shop.rule({ path: TERMS, envelope: { code: 500, status: 'error' } });
    await details.button('Знижка 15% з кодом SPORT15').click();
    await expect(details.toasts.first()).toBeVisible();
    await expect(details.sheet.getByTestId('html-view')).toHaveCount(0);
    await details.sheet.getByRole('button', { name: 'Подивитись всі акційні товари' }).click();
    await expect(details.sheet).toHaveCount(0);
    await expectScreen(page, 'product', { unique: 'plain' });
  });
});

test.describe('info tiles', () => {
  for (const [slug, rating, delivery] of [
    ['rich', '4.8', 'Доставимо безкоштовно'],
    ['bare', null, 'Безкоштовно від 3000 грн'],
  ] as const) {
    test(`the info tiles of "${slug}" show the right rating and delivery terms, and open the matching articles`, async ({
      details,
      phone,
      page,
    }) => {
      await details.open(slug);
      await expect(details.button(/Оцінка покупців/)).toHaveCount(rating ? 1 : 0);
      if (rating) await expect(details.button(/Оцінка покупців/)).toContainText(rating);
      for (const [name, article] of [
        [delivery, 'dostavka'],
        ['Гарантія повернення', 'povernennya-tovaru'],
        ['Зручна оплата', 'oplata'],
        ['Оригінальні товари', 'sertifikati-yakosti'],
      ] as const) {
        await details.button(name).click();
        await expectScreen(page, 'staticPage', { unique: article });
        await phone.pressBack();
        await expectScreen(page, 'product');
      }
    });
  }

  test('the rating tile leads to the reviews on the website, but only if there are any', async ({
    details,
    phone,
    shop,
  }) => {
    const { reviewsNumber } = await details.read('rich');
    await details.change('rich', { reviewsNumber: 0 });
    await details.open('rich');
    await details.button(/Оцінка покупців/).click();
    await details.sheet.getByRole('button', { name: 'Зрозуміло' }).click();
    await expect(details.sheet).toHaveCount(0);

    await details.change('rich', { reviewsNumber });
    await details.open('rich');
    await details.button(/Оцінка покупців/).click();
    await details.sheet.getByRole('button', { name: 'Почитати відгуки на сайті' }).click();
    await expect
      .poll(() => phone.records('openAddress'))
      .toMatchObject([{ data: `${shop.url}/ua/product/rich/#scrollReview` }]);
  });
});

const MATERIALS = 'Верх: нейлон, текстиль. Підошва: гума з глибоким протектором.';
const RICH_TEXT =
  'Кросівки для бігу стежками. Глибокий протектор тримає на мокрому камені й глині, посилений носок береже пальці від коріння.';

for (const { slug, short, full, composition, sizes, guide } of [
  {
    slug: 'rich',
    short: ['Сезон', 'Літо, Зима, Демисезон, Осінь-зима', 'Склад', MATERIALS, 'Артикул:', 'TR1029-A', RICH_TEXT],
    full: [
      RICH_TEXT,
      'Кому:Чоловікам',
      'Артикул:TR1029-A',
      'Сезон:Літо, Зима, Демисезон, Осінь-зима',
      `Матеріали:${MATERIALS}`,
      'Виробник:Україна',
      'Категорія:Трейлові кросівки',
      'Бренд:Tremolin',
      'Колекція:Полонина',
      'Колір:Червоний, Білий, Срібний',
      'Технології:Vitrolegs, Stribun, Chipkolap',
      'Особливості',
      'Захист від води',
      'Світловідбивні елементи',
      'Знімна устілка',
    ],
    composition: `Склад: ${MATERIALS}`,
    sizes: ['Устілка US EU Опис', '25 см 7 39.5/40 Довжина стопи 25 см'],
    guide: ['Як визначити свій розмір'],
  },
  {
    slug: 'bare',
    short: ['Сезон', 'Осінь-зима', 'Артикул:', 'SO1030-A'],
    full: [
      'Характеристики товару',
      'Кому:Унiсекс',
      'Артикул:SO1030-A',
      'Сезон:Осінь-зима',
      'Категорія:Шкарпетки',
      'Бренд:Sontreg',
      'Колір:Червоний',
      'Особливості',
      'Одна пара',
      'Можна прати в машині',
    ],
    composition: 'Склад: ',
    sizes: ['Розмір INT EU Опис', 'S A-S 35-38 Розмір S'],
    guide: [],
  },
]) {
  test(`the page of "${slug}" shows all details that the shop has about the product, and no others`, async ({
    details,
    phone,
    page,
  }) => {
    await details.open(slug);
    await expect(details.screen.getByTestId('product-info')).toHaveText(short.join(''));

    const information = await details.visit('Опис та особливості', 'productInfoModal');
    await expect(information).toHaveText(['Опис та особливості', ...full].join(''));
    await information.getByRole('button', { name: 'Закрити' }).click();

    const care = await details.visit('Склад та догляд', 'compositionAndCareModal');
    await expect(care.getByText('Склад: ')).toHaveText(composition);
    await expect(care.getByRole('group', { name: 'зображення таблиці рекомендацій' })).toContainText('Не прати');
    await care.getByRole('button', { name: 'Закрити' }).click();

    const table = await details.visit('Таблиця розмірів', 'productSizesGrid');
    for (const [place, row] of sizes.entries())
      await expect(table.getByRole('row').nth(place)).toMatchAriaSnapshot(`- row "${row}"`);
    await expect(table.getByRole('heading')).toHaveText([/./, ...guide]);
    await table.getByRole('link', { name: 'як правильно вибрати розмір' }).click();
    await page.getByRole('button', { name: 'ТАК' }).click();
    await expect
      .poll(() => phone.records('openAddress'))
      .toMatchObject([{ data: `${details.shop.url}/ua/static/yak-obrati-pravilniy-rozmir/` }]);
  });
}

test('a long description shows its first four lines, and all of them after a tap', async ({ details }) => {
  const countLines = () =>
    details.description.evaluate(
      (node) => node.clientHeight / parseFloat(getComputedStyle(node.firstElementChild!).lineHeight),
    );
  await details.open('rich');
  await expect.poll(countLines).toBe(3);

  await details.change('rich', { description: text(RICH_TEXT.repeat(5), '') });
  await details.open('rich');
  await expect.poll(countLines).toBe(4);
  await details.description.click();
  await expect.poll(countLines).toBeGreaterThan(12);
});

test("if a product's country of origin and technologies fail to load, its other details are still shown", async ({
  details,
  shop,
}) => {
  for (const path of ['/countries-service/', '/technologies-service/'])
    await shop.rule({ path, envelope: { code: 500, status: 'error' } });
  await details.open('rich');
  const information = await details.visit('Опис та особливості', 'productInfoModal');
  await expect.poll(() => readLog(shop)).toContain('getCountryOfManufactureProduct');
  await expect(information).toContainText('Колір:Червоний, Білий, СрібнийОсобливості');
  await expect(information).not.toContainText(/Виробник|Технології/);
  await expect(information.getByRole('progressbar')).toHaveCount(0);
});
