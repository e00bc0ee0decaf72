import type { ViewProps } from 'react-native';
import { beginTouch, endTouch, isTouchIgnored } from './second-tap';

/** The page listens as a whole, since its dialogs lie outside the root view. */
export const tapGuard: ViewProps = {};

let touched: Element | null = null;

/** What a click there would press. */
const findButton = (x: number, y: number) =>
  document.elementFromPoint(x, y)?.closest('[tabindex], button, input, textarea, a') ?? null;

// A browser presses by the click that it makes of a touch, and on whatever lies there by then.
addEventListener(
  'touchstart',
  ({ changedTouches, timeStamp }) => {
    const { pageX: x, pageY: y } = changedTouches[0]!;
    beginTouch({ x, y, time: timeStamp });
    touched = findButton(x, y);
  },
  { capture: true, passive: true },
);
addEventListener(
  'touchend',
  (event) => {
    const { pageX, pageY } = event.changedTouches[0]!;
    endTouch(event.timeStamp);
    const isOutdated = findButton(pageX, pageY) !== touched;
    if ((isTouchIgnored() || isOutdated) && event.cancelable) event.preventDefault();
  },
  { capture: true, passive: false },
);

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
