/** A mouse that lets go of what it has dragged clicks it as well. */
export function ignorePressOfDrag() {
  addEventListener('click', (click) => click.stopPropagation(), { capture: true, signal: AbortSignal.timeout(0) });
}

/** The browser makes a fling of an unclaimed touch, even where nothing scrolls, and spends the next tap on stopping it. */
export function claimTouchOfDrag() {
  const drag = new AbortController();
  const options = { capture: true, passive: false, signal: drag.signal };
  addEventListener('touchmove', (move) => move.cancelable && move.preventDefault(), options);
  for (const end of ['pointerup', 'pointercancel', 'pointerdown']) addEventListener(end, () => drag.abort(), options);
}
