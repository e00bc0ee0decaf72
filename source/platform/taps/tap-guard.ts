import type { ViewProps } from 'react-native';
import { beginTouch, endTouch, isTouchIgnored } from './second-tap';

/** For the root view: a tap that is to be ignored presses nothing, while a swipe that begins with it still scrolls. */
export const tapGuard: ViewProps = {
  onStartShouldSetResponderCapture(event) {
    const { pageX: x, pageY: y, timestamp: time } = event.nativeEvent;
    beginTouch({ x, y, time });
    // To take the touch itself would also take it from the phone's scroll views.
    if (isTouchIgnored()) event.stopPropagation();
    return false;
  },
  onTouchEndCapture: ({ nativeEvent }) => endTouch(nativeEvent.timestamp),
};
