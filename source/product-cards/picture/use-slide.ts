import type { ProductCard } from '../../catalog-data/products/product.schema';
import { useStateFor } from '../../components/use-state-for';

/** The picture that a card shows. The card keeps it, since a tap on its text hands it on as well. */
export function useSlide({ id, images }: Pick<ProductCard, 'id' | 'images'>) {
  const [slide, setSlide] = useStateFor(id, 0);
  // A reload may have taken the picture away that was shown.
  return [Math.min(slide, Math.max(images.length - 1, 0)), setSlide] as const;
}
