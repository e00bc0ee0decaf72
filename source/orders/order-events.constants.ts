/**
 * Sent through `useAppEvent` with the number of an order that has just been cancelled, or that turned out to be no
 * longer cancellable. The screen that shows the order then loads it again.
 */
export const ORDER_CANCELLED_EVENT = 'AppEvent.orderCancelled';
