let count = 0;

/**
 * Call this when an order was created, paid or cancelled, or can be paid again. The profile then loads its list of
 * orders again when the customer returns to it.
 */
export const noteOrderChange = () => void count++;
export const countOrderChanges = () => count;
