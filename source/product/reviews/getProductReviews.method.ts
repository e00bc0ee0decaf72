import { unknownToError } from '../../core/errors/errors';
import { trackLatestCall } from '../../core/stores/track-latest-call';
import { reviewsSchema } from './review.schema';
import type { ReviewsStore } from './reviews.provider';

export default async function getProductReviews(this: ReviewsStore, productId: number) {
  const { api, handleErrorWithMessages } = this.context;
  const publishIfLatest = trackLatestCall(this, getProductReviews);
  try {
    const { data } = await api(['/products-service/:productId/reviews/', { productId }], {}, reviewsSchema);
    const all = Object.entries(data ?? {});
    return publishIfLatest({
      reviews: data,
      reviewsList: all.map(([key]) => key),
      reviewsProductsIds: [...new Set(all.map(([, review]) => review.productId))],
    });
  } catch (error) {
    return handleErrorWithMessages(
      unknownToError(error).setScope('ReviewsProvider [getProductReviews.method]'),
      (i18n) => ({
        defaultMessage: i18n._('wZw5Ar'), // Не вдалося отримати відгуки до товару, спробуйте перезавантажити сторінку
      }),
    );
  }
}
