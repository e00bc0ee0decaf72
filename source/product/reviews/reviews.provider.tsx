import { createContext } from 'react';
import type { StoreApi } from 'zustand';
import type { AppContext } from '../../core/stores/app.provider';
import { createAccessor, makeStore, type Store } from '../../core/stores/store';
import { createStoreProvider } from '../../core/stores/store-provider';
import type { Review } from './review.schema';

type Reviews = {
  reviews: Record<string, Review> | null;
  reviewsList: string[];
  /** The products that the reviews are about. */
  reviewsProductsIds: number[];
};
/** Null until reviews have been loaded. */
type HeldReviews = { [Key in keyof Reviews]: Reviews[Key] | null };

export type ReviewsContext = HeldReviews & {
  getProductReviews: (productId: number) => Promise<Reviews>;
  addProductReview: (productId: number, review: object) => Promise<true>;
  addProductReviewReply: (productId: number, reviewId: number, reply: object) => Promise<true>;
  /** Takes the parameters of the link that the review's author got by e-mail. */
  activateReview: (hash: string, email: string, userId: number) => Promise<true>;
};
export type ReviewsStore = Store<ReviewsContext, AppContext>;

export const reviewsContext = createContext<StoreApi<ReviewsContext> | null>(null);
reviewsContext.displayName = 'reviewsContext';
export const useReviewsContext = createAccessor(reviewsContext);

export const createReviewsStore = (app: AppContext) =>
  makeStore<ReviewsContext, AppContext>(app, (store) => ({
    reviews: null,
    reviewsList: null,
    reviewsProductsIds: null,
    // Nobody calls these yet.
    getProductReviews: app.loadMethod(() => import('./getProductReviews.method'), store),
    addProductReview: app.loadMethod(() => import('./addProductReview.method'), store),
    addProductReviewReply: app.loadMethod(() => import('./addProductReviewReply.method'), store),
    activateReview: app.loadMethod(() => import('./activateReview.method'), store),
  }));

export const ReviewsProvider = createStoreProvider(reviewsContext, createReviewsStore);
