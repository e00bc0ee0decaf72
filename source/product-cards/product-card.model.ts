import type { Brand } from '../catalog-data/brands/brand.schema';
import { DEFAULT_PRODUCT_DATA } from '../catalog-data/products/product.constants';
import { Product } from '../catalog-data/products/product.model';
import type { ProductCard } from '../catalog-data/products/product.schema';
import { getSortedProductSize } from '../catalog-data/sizes/sizes-grid.model';
import type { ManualSize } from '../catalog-data/sizes/sizes-grid.schema';
import { DISPLAY_EFFECTS, type DisplayOption } from './display-options.constants';
import { getPictureView } from './picture/card-picture.model';
import { getFrames360, isReservationOnly } from './product-marks.model';

/** Facts about a product that are not in its own record. */
export type CardFacts = {
  brand?: Pick<Brand, 'onlyZelvora'> | null;
  /** Shoe sizes are in centimetres, so the card adds the unit to them. */
  isShoes?: boolean;
  /** The server's switch for the badge "NEW". */
  isNewArrivals?: boolean;
  /** The sequence of the sizes. Without it, a card shows no sizes. */
  manualSizes?: ManualSize[] | null;
};

type CardInputs = CardFacts & {
  product: ProductCard;
  displayOption: DisplayOption;
  hasFavorite?: boolean;
  isBlackFriday?: boolean;
};

/** Returns everything that a card shows; null if the card is left out. */
export function getCardView({ product, displayOption, hasFavorite = false, ...facts }: CardInputs) {
  const { isCompact = false, hasRedStrike = false, ignoresStock, hidesUnavailable } = DISPLAY_EFFECTS[displayOption];
  const isAvailable = ignoresStock ? product.published : Product.isProductAvailable(product);
  if (hidesUnavailable && !isAvailable) return null;

  const isReserved = isReservationOnly(product);
  const hasSizes = !isCompact && product.totalSizesAmount > 0;
  const sizes = hasSizes ? getSortedProductSize(product.sizes, facts.manualSizes, product.sectionId) : [];

  return {
    ...getPictureView({
      ...facts,
      product,
      allowsBadges: isAvailable && !isReserved,
      hasHeart: isAvailable || hasFavorite,
    }),
    isCompact,
    hasTitle: isAvailable,
    hasPrice: isAvailable && product.price !== 0,
    hasRedStrike,
    colorsCount: product.otherColors.length + 1,
    note: getNote(isAvailable, isReserved),
    sizes: facts.isShoes ? sizes.map((size) => `${size}см`) : sizes,
  };
}
export type CardView = NonNullable<ReturnType<typeof getCardView>>;

/** Returns the id of the message in the last line of a card's text. */
export function getNote(isAvailable: boolean, isReserved: boolean) {
  if (!isAvailable) return 'NDSyyz' as const; // Немає в наявності
  return isReserved ? ('IhpYC0' as const) : null; // Тільки для резервування
}

/** Returns the route params with which a product's page can show the product immediately. */
export const getProductPageParams = (product: ProductCard, list: string | undefined) => ({
  product: { ...DEFAULT_PRODUCT_DATA, ...product },
  unique: product.unique,
  otherColorList: product.otherColors,
  list,
});

type Tap = { product: ProductCard; displayOption: DisplayOption; list?: string; slide: number };

/** Where a tap on a card leads. */
export function getCardTarget({ product, displayOption, list, slide }: Tap) {
  const { pushes } = DISPLAY_EFFECTS[displayOption];
  return {
    action: pushes ? ('pushOnce' as const) : ('navigate' as const),
    name: pushes ?? 'product',
    params: {
      ...getProductPageParams(product, list),
      displayOption,
      // Without `initialSwiperSlide`, the page opens with its 360° view.
      ...(!getFrames360(product) && { initialSwiperSlide: slide }),
      ...(pushes === 'productModal' && { isModal: true }),
    },
  };
}
