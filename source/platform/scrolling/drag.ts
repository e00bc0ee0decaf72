/**
 * Call this when a drag ends, so that the drag doesn't also press anything. On the phone there is nothing to do,
 * because the gesture has already taken the touch away from the buttons.
 */
export function ignorePressOfDrag() {}

/** Call this when a drag begins, so that the drag doesn't also start a fling. On the phone there is nothing to do. */
export function claimTouchOfDrag() {}
