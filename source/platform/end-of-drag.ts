/** Call it when a drag ends, so that it presses nothing. On the phone a gesture has taken the touch away by then. */
export function ignorePressOfDrag() {}
