import type { ViewProps } from 'react-native';
import { beginTouch, endTouch, isTouchIgnored } from './second-tap';

let touched: Element | null = null;

/** What a click there would press. */
const findButton = (x: number, y: number) =>
  document.elementFromPoint(x, y)?.closest('[tabindex], input, textarea, a') ?? null;

// A mouse counts its clicks by itself.
addEventListener(
  'click',
  (click) => {
    if (click.pointerType !== 'mouse') return;
    beginTouch({ x: click.pageX, y: click.pageY, time: click.timeStamp }, click.detail > 1);
    if (isTouchIgnored()) click.stopPropagation();
  },
  { capture: true },
);

/** A browser presses by the click that it makes of a touch, and on whatever lies there by then. */
export const tapGuard: ViewProps = {
  onTouchStartCapture({ nativeEvent: { changedTouches }, timeStamp }) {
    const { pageX: x, pageY: y } = changedTouches[0]!;
    beginTouch({ x, y, time: timeStamp });
    touched = findButton(x, y);
  },
  onTouchEndCapture(event) {
    const { pageX, pageY } = event.nativeEvent.changedTouches[0]!;
    endTouch(event.timeStamp);
    const isOutdated = findButton(pageX, pageY) !== touched;
    if ((isTouchIgnored() || isOutdated) && event.cancelable) event.preventDefault();
  },
};
