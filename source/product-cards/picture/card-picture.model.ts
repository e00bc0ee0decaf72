import type { Brand } from '../../catalog-data/brands/brand.schema';
import type { ProductCard } from '../../catalog-data/products/product.schema';
import { formatNumberToKFormat, getBadges, getFrames360, getLabel, NO_BADGES } from '../product-marks.model';

type PictureInputs = {
  product: ProductCard;
  brand?: Pick<Brand, 'onlyZelvora'> | null;
  /** The server's switch for the badge "NEW". */
  isNewArrivals?: boolean;
  isBlackFriday?: boolean;
  /** Each kind of card has its own rule for `allowsBadges` and `hasHeart`. */
  allowsBadges: boolean;
  hasHeart: boolean;
};

const NO_PICTURE = [''];

/** Returns a card's pictures and everything that is drawn over them. */
export function getPictureView({
  product,
  brand,
  isNewArrivals = false,
  isBlackFriday = false,
  allowsBadges,
  hasHeart,
}: PictureInputs) {
  const badges = getBadges(product, isNewArrivals);
  // The badge "360°" is never shown alone, because the turning picture says the same.
  const hasBadges = allowsBadges && (badges.isNew || badges.sale !== null);

  return {
    product,
    frames: getFrames360(product),
    images: product.images.length > 0 ? product.images : NO_PICTURE,
    badges: hasBadges ? badges : NO_BADGES,
    label: getLabel(product, brand, isBlackFriday),
    hasHeart,
    likes: product.totalLikesAmount > 0 ? formatNumberToKFormat(product.totalLikesAmount) : null,
  };
}
export type PictureView = ReturnType<typeof getPictureView>;
