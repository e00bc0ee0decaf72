import { isAvailableAsync, requestReview } from 'expo-store-review';
import type { RequestStoreReview } from './store-review.types';

export const requestStoreReview: RequestStoreReview = async () => {
  if (await isAvailableAsync()) await requestReview();
};
