import { shopSchema } from '../../catalog-data/shops/shop.schema';
import { PREFFERED_STORE_KEY } from '../../core/storage/preferences.constants';
import { getAsyncStorageData } from '../../core/storage/storage';

/** The shop in which the customer stood last. One that can't be read counts as none. */
export const getPrefferedShop = async () => shopSchema.safeParse(await getAsyncStorageData(PREFFERED_STORE_KEY)).data;
