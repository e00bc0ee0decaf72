import type { ViewProps } from 'react-native';
import { beginTouch, endTouch, isTouchIgnored } from './second-tap';

/**
 * Empty, because the listeners below cover the whole browser page, including dialogs, which are outside the root view.
 */
export const tapGuard: ViewProps = {};

let touched: Element | null = null;

/** Returns the element that a click at this position would press, if any. */
const findButton = (x: number, y: number) =>
  document.elementFromPoint(x, y)?.closest('[tabindex], button, input, textarea, a') ?? null;

// After a touch, a browser fires a click, which presses whatever is at that position by then.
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

// For a mouse, the browser itself counts the clicks of a double click, in `detail`.
addEventListener(
  'click',
  (click) => {
    if (click.pointerType !== 'mouse') return;
    beginTouch({ x: click.pageX, y: click.pageY, time: click.timeStamp }, click.detail > 1);
    if (isTouchIgnored()) click.stopPropagation();
  },
  { capture: true },
);
