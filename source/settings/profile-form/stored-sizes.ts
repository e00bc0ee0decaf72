import {
  PREFERRED_ACCESSORIES_SIZE_KEY,
  PREFERRED_CLOTHES_SIZE_KEY,
  PREFERRED_SHOES_SIZE_KEY,
} from '../../core/storage/preferences.constants';
import { getAsyncStorageMultiData, setAsyncStorageData } from '../../core/storage/storage';
import type { OwnSizes } from '../../core/user/user.schema';
import type { StoredSizes } from './profile-form.model';

const keys: Record<keyof OwnSizes, string> = {
  shoesSize: PREFERRED_SHOES_SIZE_KEY,
  accessoriesSize: PREFERRED_ACCESSORIES_SIZE_KEY,
  clothesSize: PREFERRED_CLOTHES_SIZE_KEY,
};
const names = Object.keys(keys) as (keyof OwnSizes)[];

/** The sizes that the customer has last chosen, on whichever screen. */
export async function readStoredSizes(): Promise<StoredSizes> {
  const kept = await getAsyncStorageMultiData(names.map((name) => keys[name]));
  return Object.fromEntries(
    names.map((name, i) => [name, kept[i]?.[1]]).filter(([, size]) => typeof size === 'string'),
  );
}

export const keepSizes = (sizes: Record<keyof OwnSizes, string>) =>
  Promise.all(names.map((name) => setAsyncStorageData(keys[name], sizes[name])));
