import type { ProductCard } from '../../catalog-data/products/product.schema';
import { useStateFor } from '../../components/use-state-for';

/**
 * The index of the picture that a card shows. The index is stored in the card, not in the swiper, because a tap on the
 * card's text passes it to the product's page, just like a tap on the picture.
 */
export function useSlide({ id, images }: Pick<ProductCard, 'id' | 'images'>) {
  const [slide, setSlide] = useStateFor(id, 0);
  // After a reload, the product may have fewer pictures.
  return [Math.min(slide, Math.max(images.length - 1, 0)), setSlide] as const;
}
