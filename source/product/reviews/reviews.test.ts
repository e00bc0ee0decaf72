import { expect, it, vi } from 'vitest';
import { createTestApp, refusal } from '../../../test-support/create-test-app';
import { i18n } from '../../core/languages/messages';
import { getMaxRating, getMinRating, getReviewsRatingList } from './review-marks.model';
import { createReviewsStore } from './reviews.provider';

vi.mock('../../core/errors/logger');

const review = (id: number, productId: number, mark: number) => ({
  id,
  productId,
  mark,
  date: '2026-01-15',
  name: null,
  text: null,
  plus: null,
  minus: null,
  responses: null,
});

it('stores the reviews with their products and marks, and accepts a product without reviews', async () => {
  const answers: unknown[] = [{ a: review(1, 5, 4), b: review(2, 7, 5), c: review(3, 5, 3) }, null];
  const app = createTestApp({ '/products-service/:productId/reviews/': () => answers.shift() });
  const store = createReviewsStore(app);
  const { getProductReviews } = store.getState();

  await getProductReviews(5);
  const { reviews, reviewsList, reviewsProductsIds } = store.getState();
  expect(reviewsProductsIds).toEqual([5, 7]);
  const marks = getReviewsRatingList(reviews, reviewsList);
  expect([marks, getMaxRating(marks), getMinRating(marks)]).toEqual([[4, 5, 3], 5, 3]);

  await getProductReviews(9);
  expect(store.getState()).toMatchObject({ reviews: null, reviewsList: [], reviewsProductsIds: [] });
  expect([getReviewsRatingList(null, null), getMaxRating([]), getMinRating(null)]).toEqual([[], 0, 0]);
});

it.each([
  [40402, 'lpT/Eb'],
  [400010, 'E0kU4N'],
  [40010, 'HY4B+9'],
] as const)('rejects with the right message if a review is refused with the code %d', async (code, message) => {
  const app = createTestApp({ 'POST /products/:productId/reviews/': refusal(code) });
  const { addProductReview } = createReviewsStore(app).getState();
  await expect(addProductReview(5, {})).rejects.toThrow(i18n._(message));
});
