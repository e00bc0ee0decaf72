/** A mouse that lets go of what it has dragged clicks it as well. */
export function ignorePressOfDrag() {
  addEventListener('click', (click) => click.stopPropagation(), { capture: true, signal: AbortSignal.timeout(0) });
}
