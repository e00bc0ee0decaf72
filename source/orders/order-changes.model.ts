let count = 0;

/** An order was made, paid, cancelled or can be paid again: whoever shows a list of them asks for it again. */
export const noteOrderChange = () => void count++;
export const countOrderChanges = () => count;
