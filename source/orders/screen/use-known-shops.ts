import { useEffect } from 'react';
import { shopsContext } from '../../catalog-data/shops/shops.provider';
import { unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { useProvided } from '../../core/stores/store';

/** Loads the chain's shops unless the app has them: the details of an order name the one where it waits. */
export function useKnownShops() {
  const shops = useProvided(shopsContext);
  useEffect(() => {
    const { shopsList, getShops } = shops.getState();
    if (shopsList.length > 0) return;
    getShops().catch((error) => logger.error(unknownToError(error).setScope('getShopsConstructor [order.screen]')));
  }, [shops]);
}
