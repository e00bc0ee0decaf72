import { describe, expect, it } from 'vitest';
import { DEFAULT_PRODUCT_DATA } from '../catalog-data/products/product.constants';
import type { ProductCard } from '../catalog-data/products/product.schema';
import type { Promotion } from '../catalog-data/promotions/promotion.schema';
import type { ManualSize } from '../catalog-data/sizes/sizes-grid.schema';
import { getCardTarget, getCardView, type CardView } from './product-card.model';
import { checkInformerPromotionProduct, NO_BADGES } from './product-marks.model';

type Inputs = Partial<Omit<Parameters<typeof getCardView>[0], 'product'>>;

const product = (fields: Partial<ProductCard> = {}): ProductCard => ({
  ...DEFAULT_PRODUCT_DATA,
  unique: 'runner',
  sectionId: 5,
  price: 1000,
  online: 1,
  images: ['a.jpg', 'b.jpg'],
  sizes: { L: 1, S: 2, M: 0 },
  totalSizesAmount: 3,
  ...fields,
});
const manualSizes = ['S', 'M', 'L', '26'].map((worldSize) => ({ worldSize }) as ManualSize);
const view = (fields: Partial<ProductCard>, inputs: Inputs = {}) =>
  getCardView({ product: product(fields), displayOption: 'default', manualSizes, ...inputs });

const soldOut = { totalSizesAmount: 0 };
const frames = { imagesUpload360: ['1.jpg'] };
const reduced = { salePrice: 750 };

describe('cards', () => {
  it.each<[string, Partial<ProductCard>, Inputs, Partial<CardView>]>([
    [
      'sizes and a heart for an ordinary product',
      {},
      {},
      { badges: NO_BADGES, hasHeart: true, likes: null, label: null, colorsCount: 1, note: null, sizes: ['S', 'L'] },
    ],
    [
      'a note, but no title, price, heart, badges or sizes, for a sold-out product',
      { ...soldOut, ...reduced },
      {},
      { badges: NO_BADGES, hasHeart: false, hasTitle: false, hasPrice: false, note: 'NDSyyz', sizes: [] },
    ],
    ['a heart on a sold-out product if "hasFavorite" is set', soldOut, { hasFavorite: true }, { hasHeart: true }],
    ['a title, but no price, if the price is 0', { price: 0 }, {}, { hasTitle: true, hasPrice: false, note: null }],
    [
      'a note, but no badges, for a reservation-only product',
      { ...reduced, online: 0, reservation: 1 },
      {},
      { badges: NO_BADGES, note: 'IhpYC0' },
    ],
    ['no badge for a new product if new arrivals are switched off', { newArrivals: true }, {}, { badges: NO_BADGES }],
    [
      'a badge for a new product if new arrivals are switched on',
      { newArrivals: true },
      { isNewArrivals: true },
      { badges: { isNew: true, sale: null, has360: false } },
    ],
    ['no badge for a 360° view alone', frames, {}, { badges: NO_BADGES, frames: ['1.jpg'] }],
    [
      'badges for a 360° view and a discount',
      { ...frames, ...reduced },
      {},
      { badges: { isNew: false, sale: '-25%', has360: true } },
    ],
    [
      'only the discount badge if the 360° view has no frames',
      { imagesUpload360: [], ...reduced },
      {},
      { frames: null, badges: { isNew: false, sale: '-25%', has360: false } },
    ],
    ['an empty picture for a product without pictures', { images: [] }, {}, { images: [''] }],
    [
      "the chain's label if only the chain sells the brand",
      {},
      { brand: { onlyZelvora: true } },
      { label: 'only-zelvora' },
    ],
    ["the chain's label if only the chain sells the product", { onlyZelvora: true }, {}, { label: 'only-zelvora' }],
    [
      "the Black Friday label, not the chain's",
      { onlyZelvora: true },
      { isBlackFriday: true },
      { label: 'black-friday' },
    ],
    ['999 likes as "999"', { totalLikesAmount: 999 }, {}, { likes: '999' }],
    ['1000 likes as "1K"', { totalLikesAmount: 1000 }, {}, { likes: '1K' }],
    ['1999 likes as "1K"', { totalLikesAmount: 1999 }, {}, { likes: '1K' }],
    ['three colours for a product with two other colours', { otherColors: [2, 3] }, {}, { colorsCount: 3 }],
    ['the sizes of shoes in centimetres', { sizes: { 26: 1 } }, { isShoes: true }, { sizes: ['26см'] }],
    ['no sizes until their sequence has loaded', {}, { manualSizes: null }, { sizes: [] }],
    [
      'no title for a sold-out product among the last viewed',
      soldOut,
      { displayOption: 'last-view' },
      { isCompact: true, hasTitle: false, hasRedStrike: false },
    ],
    [
      'a title, but no sizes, for a sold-out best seller',
      soldOut,
      { displayOption: 'top-sales' },
      { isCompact: true, hasTitle: true, hasRedStrike: true, sizes: [] },
    ],
    [
      'a title for a sold-out product with the display option "outside"',
      soldOut,
      { displayOption: 'outside' },
      { isCompact: false, hasTitle: true },
    ],
    [
      'no title for an unpublished product with the display option "outside"',
      { published: false, availability: 1 },
      { displayOption: 'outside' },
      { hasTitle: false },
    ],
  ])('a card shows %s', (_name, fields, inputs, shown) => {
    expect(view(fields, inputs)).toMatchObject(shown);
  });

  it('a search shows no card for a product that is not available', () => {
    expect(view(soldOut, { displayOption: 'search' })).toBeNull();
    expect(view({}, { displayOption: 'search' })).not.toBeNull();
  });
});

describe('taps', () => {
  it.each([
    ['catalog', 'navigate', 'product', undefined],
    ['product', 'pushOnce', 'product', undefined],
    ['product-modal', 'pushOnce', 'productModal', true],
  ] as const)('a tap on a card in "%s" calls %s("%s")', (displayOption, action, name, isModal) => {
    const target = getCardTarget({ product: product({ otherColors: [7] }), displayOption, list: 'hits', slide: 1 });

    expect(target).toMatchObject({ action, name });
    expect(target.params).toEqual({
      product: product({ otherColors: [7] }),
      unique: 'runner',
      otherColorList: [7],
      list: 'hits',
      initialSwiperSlide: 1,
      displayOption,
      isModal,
    });
  });

  it('a tap on a card with a 360° view passes no picture index to the product page', () => {
    const { params } = getCardTarget({ product: product(frames), displayOption: 'default', slide: 0 });
    expect(params).not.toHaveProperty('initialSwiperSlide');
  });
});

describe('promotions', () => {
  const promotions = { 1: { unique: 'black-friday' } as Promotion, 2: { unique: 'summer' } as Promotion };

  it.each<[ProductCard['promotions'] | undefined, boolean]>([
    [[2, 1], true],
    [[{ id: 1, unique: 'other', discount: 5 }], true],
    [[{ id: 2, unique: 'black-friday', discount: 5 }], false],
    [[3], false],
    [undefined, false],
  ])('if promotion 1 is Black Friday, a product with the promotions %j takes part in it: %s', (entries, takesPart) => {
    expect(checkInformerPromotionProduct('black-friday', entries, promotions)).toBe(takesPart);
    expect(checkInformerPromotionProduct('black-friday', entries, null)).toBe(false);
  });
});
