import type { TopProduct } from '../../catalog-data/last-viewed/last-viewed.schema';
import { DEFAULT_PRODUCT_TYPE } from '../../catalog-data/products/product.constants';
import type { ProductCard } from '../../catalog-data/products/product.schema';
import type { DisplayOption } from '../../product-cards/display-options.constants';
import {
  HALF_OF_DEVICE_WIDTH,
  STACK_CARD_LIMIT,
  STACK_CARDS_LABEL_HEIGH_FULL_SCREEN,
  STACK_CARDS_LABEL_WIDTH_FULL_SCREEN,
} from './slider.constants';

/** The products that a pile shows and passes to the slider. The first id is in front. */
export type SliderGoods = {
  products: Record<string, ProductCard | TopProduct>;
  productsList: number[];
  displayOption?: DisplayOption;
  /** The list's name for the analytics. */
  list?: string;
};

/** Adds default values to a product, because best sellers lack some fields that a card reads. */
export const completeProduct = (product: ProductCard | TopProduct | undefined): ProductCard => ({
  ...DEFAULT_PRODUCT_TYPE,
  ...product,
  seasonId: product?.seasonId ?? 0,
});

/**
 * The cards of a pile with their places, of which 0 is at the front. If there are fewer cards than places, only the
 * places at the back are used. For example, a single card gets the last place, which is the only one that isn't tilted.
 */
export function placeCards(ids: number[]) {
  const free = Math.max(0, STACK_CARD_LIMIT - ids.length);
  return ids.slice(0, STACK_CARD_LIMIT).map((id, position) => ({ id, place: position + free }));
}

export function getLabelSize(roomWidth: number) {
  const width = 0.6 * roomWidth;
  return width > HALF_OF_DEVICE_WIDTH
    ? { width: STACK_CARDS_LABEL_WIDTH_FULL_SCREEN, height: STACK_CARDS_LABEL_HEIGH_FULL_SCREEN }
    : { width, height: width / 2 };
}

/** The slide after the last product: a card that says that there are no more products, and leads to the catalogue. */
export const LAST_SLIDER_CARD_DATA = { productId: 0, product: DEFAULT_PRODUCT_TYPE };
export type Slide = { productId: number; product: ProductCard };

export const getSlides = (products: SliderGoods['products'], productsList: number[]): Slide[] => [
  ...productsList.map((productId) => ({
    productId,
    product: { ...completeProduct(products[productId]), availability: 1 },
  })),
  LAST_SLIDER_CARD_DATA,
];
