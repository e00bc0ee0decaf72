/** When the mouse button is released after a drag, the browser also fires a click on the dragged element. */
export function ignorePressOfDrag() {
  addEventListener('click', (click) => click.stopPropagation(), { capture: true, signal: AbortSignal.timeout(0) });
}

/**
 * Unless `touchmove` is prevented, the browser turns a drag into a fling, even where nothing scrolls, and the next tap
 * only stops that fling.
 */
export function claimTouchOfDrag() {
  const drag = new AbortController();
  const options = { capture: true, passive: false, signal: drag.signal };
  addEventListener('touchmove', (move) => move.cancelable && move.preventDefault(), options);
  for (const end of ['pointerup', 'pointercancel', 'pointerdown']) addEventListener(end, () => drag.abort(), options);
}
