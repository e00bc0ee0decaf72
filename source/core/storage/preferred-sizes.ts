import {
  PREFERRED_ACCESSORIES_SIZE_KEY,
  PREFERRED_CLOTHES_SIZE_KEY,
  PREFERRED_SHOES_SIZE_KEY,
} from './preferences.constants';
import { getAsyncStorageData, getAsyncStorageMultiData, setAsyncStorageData } from './storage';

type CustomerId = number | null | undefined;

/**
 * The storage key for the id of the customer who chose the size. The id is null if a guest chose the size or an earlier
 * version of the app stored it.
 */
const ownerOf = (key: string) => `${key}_OWNER`;

export async function keepPreferredSize(key: string, size: string, customerId: CustomerId) {
  await Promise.all([setAsyncStorageData(key, size), setAsyncStorageData(ownerOf(key), customerId ?? null)]);
}

/** The size that was last chosen on this phone, unless another customer has chosen it. */
export async function readOwnSize(key: string, customerId: CustomerId) {
  const [size, owner] = await Promise.all([getAsyncStorageData(key), getAsyncStorageData(ownerOf(key))]);
  return typeof size === 'string' && (owner === null || owner === customerId) ? size : undefined;
}

/** Assigns all sizes that have no owner yet to this customer, so that the next customer doesn't get them. */
export async function claimSizes(customerId: number) {
  const keys = [PREFERRED_SHOES_SIZE_KEY, PREFERRED_CLOTHES_SIZE_KEY, PREFERRED_ACCESSORIES_SIZE_KEY].map(ownerOf);
  const owners = await getAsyncStorageMultiData(keys);
  await Promise.all(owners.map(([key, owner]) => owner === null && setAsyncStorageData(key, customerId)));
}
