import { createContext, use } from 'react';

const awaitedPricesContext = createContext(false);
awaitedPricesContext.displayName = 'awaitedPricesContext';

/** Wraps everything that shows the prices of a cart. `value` tells whether new prices are loading. */
export const AwaitedPricesProvider = awaitedPricesContext.Provider;

/**
 * Whether new prices are loading. Call this only in the innermost components that show a price or an amount, because
 * each recalculation redraws the calling component twice.
 */
export const useArePricesAwaited = () => use(awaitedPricesContext);
