import { createStore, useStore } from 'zustand';

/**
 * One order at a time: from the tap until it has failed or checkout has ended. The answer may come when the customer has
 * long left the screen, so this does not belong to it.
 */
export const orderLock = createStore(() => ({ isHeld: false }));

/** What is ordered can be read then, but not changed. */
export const useIsOrdering = () => useStore(orderLock, ({ isHeld }) => isHeld);
