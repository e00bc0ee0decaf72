import {
  getAsyncStorageData,
  getAsyncStorageText,
  setAsyncStorageData,
  setAsyncStorageText,
} from '../core/storage/storage';
import { getLocalDay, type ShownInformers } from './informers.model';

const PROMO_SHOWN_LAST_DATE_KEY = 'PROMO_SHOWN_LAST_DATE';
const STORAGE_INFORMERS_KEYS = {
  preview: 'BLACK_FRIDAY_2024_PREVIEW_INFORMER',
  event: 'BLACK_FRIDAY_2024_EVENT_INFORMER',
};

export async function readShownInformers(): Promise<ShownInformers> {
  const [lastDay, preview, event] = await Promise.all([
    getAsyncStorageData(PROMO_SHOWN_LAST_DATE_KEY),
    getAsyncStorageText(STORAGE_INFORMERS_KEYS.preview),
    getAsyncStorageText(STORAGE_INFORMERS_KEYS.event),
  ]);
  return { lastDay, statuses: { preview, event } };
}

export const setShowingPromoDate = () => setAsyncStorageData(PROMO_SHOWN_LAST_DATE_KEY, getLocalDay(Date.now()));
export const hidePreviewForGood = () => setAsyncStorageText(STORAGE_INFORMERS_KEYS.preview, 'hide');
