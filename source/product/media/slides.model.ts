import type { ProductFull } from '../../catalog-data/products/product.schema';

export type ProductMedia = Pick<ProductFull, 'images' | 'imagesUpload360' | 'videoUpload360' | 'videoReview'>;

/** `url` is the address of a picture or of the overview film; of a video review it is the id at the video service. */
export type Slide = { type: '360'; frames: string[] } | { type: 'images' | 'overview' | 'video'; url: string };

/** A slide, or none where the product has nothing to fill it with. */
const generateSlide = (type: 'overview' | 'video', url: string | null): Slide[] => (url ? [{ type, url }] : []);

/**
 * What the customer leafs through. The overview film comes second, where it is soon found, unless the product can be
 * turned: that shows as much, and the film goes to the end.
 */
export function initSlider({ images, imagesUpload360: frames, videoUpload360, videoReview }: ProductMedia): Slide[] {
  const pictures = images.map((url): Slide => ({ type: 'images', url }));
  const overview = generateSlide('overview', videoUpload360);
  const review = generateSlide('video', videoReview);
  return frames?.length
    ? [{ type: '360', frames }, ...pictures, ...review, ...overview]
    : [...pictures.slice(0, 1), ...overview, ...pictures.slice(1), ...review];
}

/** The place of a picture among all slides; the first place if there is no such picture or none is asked for. */
export function findPicture(slides: readonly Slide[], picture?: number) {
  const places = slides.flatMap(({ type }, place) => (type === 'images' ? [place] : []));
  return (picture !== undefined && places[picture]) || 0;
}

const getKey = (slide?: Slide) => slide && ('url' in slide ? slide.type + slide.url : slide.type);

/** The place of a slide among others; the first place if it is gone. */
export const findAgain = (slides: readonly Slide[], slide?: Slide) =>
  Math.max(
    slides.findIndex((other) => getKey(other) === getKey(slide)),
    0,
  );
