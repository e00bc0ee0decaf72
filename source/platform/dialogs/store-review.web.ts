import { tellPhone } from '../page/phone-records';
import type { RequestStoreReview } from './store-review.types';

export const requestStoreReview: RequestStoreReview = async () => tellPhone('review', 'requestReview');
