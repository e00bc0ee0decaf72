/**
 * Sent through `useAppEvent` with the number of an order that has just been cancelled, or turned out to be past that:
 * whoever shows it loads it again.
 */
export const ORDER_CANCELLED_EVENT = 'AppEvent.orderCancelled';
