import type { ProductFull } from '../../catalog-data/products/product.schema';

export type ProductMedia = Pick<ProductFull, 'images' | 'imagesUpload360' | 'videoUpload360' | 'videoReview'>;

/** `url` is the URL of a picture or of the overview video. For a video review, it is the id at the video service. */
export type Slide = { type: '360'; frames: string[] } | { type: 'images' | 'overview' | 'video'; url: string };

/** Returns a list with one slide, or an empty list if the product has no such video. */
const generateSlide = (type: 'overview' | 'video', url: string | null): Slide[] => (url ? [{ type, url }] : []);

/**
 * Returns a product's slides. The overview video comes second, where customers find it quickly. But if there is a 360°
 * view, which shows as much, the video comes last.
 */
export function initSlider({ images, imagesUpload360: frames, videoUpload360, videoReview }: ProductMedia): Slide[] {
  const pictures = images.map((url): Slide => ({ type: 'images', url }));
  const overview = generateSlide('overview', videoUpload360);
  const review = generateSlide('video', videoReview);
  return frames?.length
    ? [{ type: '360', frames }, ...pictures, ...review, ...overview]
    : [...pictures.slice(0, 1), ...overview, ...pictures.slice(1), ...review];
}

/**
 * Converts an index among the pictures into an index among all slides. Returns 0 without `picture`, or if there is no
 * such picture.
 */
export function findPicture(slides: readonly Slide[], picture?: number) {
  const places = slides.flatMap(({ type }, place) => (type === 'images' ? [place] : []));
  return (picture !== undefined && places[picture]) || 0;
}

const getKey = (slide?: Slide) => slide && ('url' in slide ? slide.type + slide.url : slide.type);

/** The index of a slide in another list of slides; 0 if that list doesn't have it. */
export const findAgain = (slides: readonly Slide[], slide?: Slide) =>
  Math.max(
    slides.findIndex((other) => getKey(other) === getKey(slide)),
    0,
  );
