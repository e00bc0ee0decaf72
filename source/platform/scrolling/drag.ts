/** Call it when a drag ends, so that it presses nothing. On the phone a gesture has taken the touch away by then. */
export function ignorePressOfDrag() {}

/** Call it when a drag begins, so that nothing else takes its speed for a fling. The phone needs no such word. */
export function claimTouchOfDrag() {}
