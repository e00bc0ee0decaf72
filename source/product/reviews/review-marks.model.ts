import type { Review } from './review.schema';

/** The ratings that the listed reviews give. */
export const getReviewsRatingList = (reviews: Record<string, Review> | null, reviewsList: string[] | null) =>
  (reviewsList ?? []).flatMap((key) => reviews?.[key]?.mark ?? []);

export const getMaxRating = (marks?: number[] | null) => (marks?.length ? Math.max(...marks) : 0);
export const getMinRating = (marks?: number[] | null) => (marks?.length ? Math.min(...marks) : 0);
