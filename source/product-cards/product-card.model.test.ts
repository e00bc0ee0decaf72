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

describe('what a card shows', () => {
  it.each<[string, Partial<ProductCard>, Inputs, Partial<CardView>]>([
    [
      'an ordinary product',
      {},
      {},
      { badges: NO_BADGES, hasHeart: true, likes: null, label: null, colorsCount: 1, note: null, sizes: ['S', 'L'] },
    ],
    [
      'a sold-out product: only the note',
      { ...soldOut, ...reduced },
      {},
      { badges: NO_BADGES, hasHeart: false, hasTitle: false, hasPrice: false, note: 'NDSyyz', sizes: [] },
    ],
    ['a sold-out product where the heart is always shown', soldOut, { hasFavorite: true }, { hasHeart: true }],
    ['a product without a price', { price: 0 }, {}, { hasTitle: true, hasPrice: false, note: null }],
    [
      'a reservation-only product',
      { ...reduced, online: 0, reservation: 1 },
      {},
      { badges: NO_BADGES, note: 'IhpYC0' },
    ],
    ['a new product while the switch for new arrivals is off', { newArrivals: true }, {}, { badges: NO_BADGES }],
    [
      'a new product',
      { newArrivals: true },
      { isNewArrivals: true },
      { badges: { isNew: true, sale: null, has360: false } },
    ],
    ['a 360° view alone: no badge', frames, {}, { badges: NO_BADGES, frames: ['1.jpg'] }],
    [
      'a 360° view and a discount',
      { ...frames, ...reduced },
      {},
      { badges: { isNew: false, sale: '-25%', has360: true } },
    ],
    [
      'a 360° view without frames',
      { imagesUpload360: [], ...reduced },
      {},
      { frames: null, badges: { isNew: false, sale: '-25%', has360: false } },
    ],
    ['a product without pictures', { images: [] }, {}, { images: [''] }],
    ['a brand that only the chain sells', {}, { brand: { onlyZelvora: true } }, { label: 'only-zelvora' }],
    ['a product that only the chain sells', { onlyZelvora: true }, {}, { label: 'only-zelvora' }],
    [
      "the Black Friday label, not the chain's",
      { onlyZelvora: true },
      { isBlackFriday: true },
      { label: 'black-friday' },
    ],
    ['999 likes', { totalLikesAmount: 999 }, {}, { likes: '999' }],
    ['1000 likes', { totalLikesAmount: 1000 }, {}, { likes: '1K' }],
    ['1999 likes', { totalLikesAmount: 1999 }, {}, { likes: '1K' }],
    ['two other colours', { otherColors: [2, 3] }, {}, { colorsCount: 3 }],
    ['shoes', { sizes: { 26: 1 } }, { isShoes: true }, { sizes: ['26см'] }],
    ['no sizes until their sequence has loaded', {}, { manualSizes: null }, { sizes: [] }],
    [
      'a sold-out product among the last viewed',
      soldOut,
      { displayOption: 'last-view' },
      { isCompact: true, hasTitle: false, hasRedStrike: false },
    ],
    [
      'a sold-out best seller',
      soldOut,
      { displayOption: 'top-sales' },
      { isCompact: true, hasTitle: true, hasRedStrike: true, sizes: [] },
    ],
    [
      'a sold-out product with the display option "outside"',
      soldOut,
      { displayOption: 'outside' },
      { isCompact: false, hasTitle: true },
    ],
    [
      'an unpublished product with the display option "outside"',
      { published: false, availability: 1 },
      { displayOption: 'outside' },
      { hasTitle: false },
    ],
  ])('%s', (_name, fields, inputs, shown) => {
    expect(view(fields, inputs)).toMatchObject(shown);
  });

  it('no card in a search if the product is not available', () => {
    expect(view(soldOut, { displayOption: 'search' })).toBeNull();
    expect(view({}, { displayOption: 'search' })).not.toBeNull();
  });
});

describe('a tap', () => {
  it.each([
    ['catalog', 'navigate', 'product', undefined],
    ['product', 'push', 'product', undefined],
    ['product-modal', 'push', 'productModal', true],
  ] as const)('in "%s" calls %s("%s")', (displayOption, action, name, isModal) => {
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

  it('on a product with a 360° view passes no picture index on', () => {
    const { params } = getCardTarget({ product: product(frames), displayOption: 'default', slide: 0 });
    expect(params).not.toHaveProperty('initialSwiperSlide');
  });
});

describe('whether a product takes part in a promotion', () => {
  const promotions = { 1: { unique: 'black-friday' } as Promotion, 2: { unique: 'summer' } as Promotion };

  it.each<[ProductCard['promotions'] | undefined, boolean]>([
    [[2, 1], true],
    [[{ id: 1, unique: 'other', discount: 5 }], true],
    [[{ id: 2, unique: 'black-friday', discount: 5 }], false],
    [[3], false],
    [undefined, false],
  ])('with the entries %j: %s', (entries, takesPart) => {
    expect(checkInformerPromotionProduct('black-friday', entries, promotions)).toBe(takesPart);
    expect(checkInformerPromotionProduct('black-friday', entries, null)).toBe(false);
  });
});
