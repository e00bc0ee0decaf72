let count = 0;

/**
 * Call this when an order was created, paid or cancelled, or can be paid again. Screens with a list of orders then load
 * the list again.
 */
export const noteOrderChange = () => void count++;
export const countOrderChanges = () => count;
