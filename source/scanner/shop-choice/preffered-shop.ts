import { shopSchema } from '../../catalog-data/shops/shop.schema';
import { PREFFERED_STORE_KEY } from '../../core/storage/preferences.constants';
import { getAsyncStorageData } from '../../core/storage/storage';

/**
 * The shop that the customer last chose for the scanner; undefined if there is none or its stored data is unreadable.
 */
export const getPrefferedShop = async () => shopSchema.safeParse(await getAsyncStorageData(PREFFERED_STORE_KEY)).data;
