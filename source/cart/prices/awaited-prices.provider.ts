import { createContext, use } from 'react';

const awaitedPricesContext = createContext(false);
awaitedPricesContext.displayName = 'awaitedPricesContext';

/** Stands around what shows the prices of a cart. Its `value`: whether new ones are on their way. */
export const AwaitedPricesProvider = awaitedPricesContext.Provider;

/** For the leaves that show a price or an amount: whoever calls it is drawn again twice for each recalculation. */
export const useArePricesAwaited = () => use(awaitedPricesContext);
