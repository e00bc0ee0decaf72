import type { Locator } from '@playwright/test';
import { customer } from './support/checkout';
import { FavoritesPage } from './support/favorites';
import { readRouteParams } from './support/screens';
import { expect, test as base } from './support/test';

const test = base.extend<{ favorites: FavoritesPage }>({
  favorites: ({ phone, shop }, use) => use(new FavoritesPage(phone, shop)),
});

/**
 * Favourites, each with the texts above its title (labels and likes on the picture) and below it (price, sizes and
 * button).
 */
const cards: [liked: string, above: string[], below: string[]][] = [
  ['new 24 23.5', ['ТІЛЬКИ В ZELVORA', 'NEW', '29'], ['1 200 грн', '23.5см', '24см', 'Додати розміри']],
  ['sale 27', ['-25%', '819'], ['3 000 грн', '4 000 грн', '27см', 'Додати розміри']],
  ['out-of-stock 26.5', ['471'], ['Товару немає в наявності', '26.5см', 'Додати розміри']],
  ['black-friday L XS S', ['Black Friday', '-25%', '1'], ['3 000 грн', '4 000 грн', 'XS', 'S', 'L', 'Додати розміри']],
  ['no-grid', ['68'], ['Товару немає в наявності', 'Схожі моделі']],
  ['likes-999', ['999'], ['2 390 грн', 'Додати розміри']],
  ['likes-1500', ['1K'], ['1 190 грн', 'Додати розміри']],
  ['bare', [], ['150 грн', 'Додати розміри']],
  ['unpublished', ['847'], ['Товару немає в наявності', 'Додати розміри']],
  ['view-360', ['ТІЛЬКИ В ZELVORA', '726'], ['4 090 грн', 'Додати розміри']],
  ['view-360-empty', ['426'], ['2 790 грн', 'Додати розміри']],
  ['no-pictures', ['ТІЛЬКИ В ZELVORA', '296'], ['2 890 грн', 'Додати розміри']],
];

/** The card's texts and the `alt` texts of its pictures, in document order. A dash stands for the title. */
const readCard = (card: Locator) =>
  card.evaluate((node) => {
    const parts = document.createTreeWalker(node, NodeFilter.SHOW_ELEMENT | NodeFilter.SHOW_TEXT);
    const said: string[] = [];
    while (parts.nextNode()) {
      const part = parts.currentNode;
      if (part instanceof HTMLImageElement && part.alt) said.push(part.alt);
      if (part instanceof Text)
        said.push(part.parentElement!.dataset.testid === 'product-title' ? '—' : part.data.replaceAll('\u00a0', ' '));
    }
    return said;
  });

test("each card in the favourites, even a recycled one, shows its product's labels, price and sizes", async ({
  favorites,
}) => {
  test.slow();
  await favorites.like(...cards.map(([liked]) => liked));
  await favorites.open(customer);
  for (const slug of ['new', 'sale']) await favorites.turnPicture(slug);

  for (const [liked, above, below] of cards) {
    const [slug = ''] = liked.split(' ');
    const card = await favorites.reach(slug);
    await expect.poll(() => readCard(card), slug).toEqual([...above, '—', ...below]);
    await expect(card.getByTestId('preview-360')).toHaveCount(slug === 'view-360' ? 1 : 0);
    await expect(card.getByTestId('picture-placeholder')).toHaveCount(slug === 'no-pictures' ? 1 : 0);
    if (slug !== 'new' && slug !== 'sale' && slug !== 'view-360')
      await expect(card.getByTestId('card-pictures')).toHaveJSProperty('scrollLeft', 0);
  }
});

test("a favourite's card opens the product at the same picture, with the favourite's first size", async ({
  favorites,
  page,
}) => {
  await favorites.like('plain', 'new 24 23.5');
  await favorites.open(customer);
  await favorites.turnPicture('new');
  await favorites.card('new').getByTestId('card-pictures').tap();
  expect(await readRouteParams(page, 'product')).toMatchObject({
    unique: 'new',
    initialSwiperSlide: 1,
    favoriteSize: '24',
  });
});
