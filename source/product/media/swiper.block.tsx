import { memo, type ReactNode } from 'react';
import type { ProductFull } from '../../catalog-data/products/product.schema';

type SwiperBlockProps = {
  /** Its pictures, frames and films are shown; another product needs another block (`key`). */
  product: Pick<ProductFull, 'images' | 'imagesUpload360' | 'videoUpload360' | 'videoReview'> | null;
  /** Counts pictures only. Without it the block opens on its first slide. */
  initialSlide?: number;
  /** Told when two fingers lift a picture and when they let it go: the page stands still meanwhile. */
  onPinchChange: (isPinching: boolean) => void;
  /** Lies over the slides. */
  children?: ReactNode;
};

export const SwiperBlock = memo(function SwiperBlock(_props: SwiperBlockProps) {
  return null;
});
