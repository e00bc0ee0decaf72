import {
  PREFERRED_ACCESSORIES_SIZE_KEY,
  PREFERRED_CLOTHES_SIZE_KEY,
  PREFERRED_SHOES_SIZE_KEY,
} from './preferences.constants';
import { getAsyncStorageData, getAsyncStorageMultiData, setAsyncStorageData } from './storage';

type CustomerId = number | null | undefined;

/** Under this the phone keeps who has chosen the size; nothing for a guest, and for one that an earlier app has kept. */
const ownerOf = (key: string) => `${key}_OWNER`;

export async function keepPreferredSize(key: string, size: string, customerId: CustomerId) {
  await Promise.all([setAsyncStorageData(key, size), setAsyncStorageData(ownerOf(key), customerId ?? null)]);
}

/** The size that was last chosen on this phone, unless another customer has chosen it. */
export async function readOwnSize(key: string, customerId: CustomerId) {
  const [size, owner] = await Promise.all([getAsyncStorageData(key), getAsyncStorageData(ownerOf(key))]);
  return typeof size === 'string' && (owner === null || owner === customerId) ? size : undefined;
}

/** Sizes that are nobody's yet belong to whoever is signed in, and to nobody after him. */
export async function claimSizes(customerId: number) {
  const keys = [PREFERRED_SHOES_SIZE_KEY, PREFERRED_CLOTHES_SIZE_KEY, PREFERRED_ACCESSORIES_SIZE_KEY].map(ownerOf);
  const owners = await getAsyncStorageMultiData(keys);
  await Promise.all(owners.map(([key, owner]) => owner === null && setAsyncStorageData(key, customerId)));
}
