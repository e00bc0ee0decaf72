import type { ViewProps } from 'react-native';
import { beginTouch, endTouch, isTouchIgnored } from './second-tap';

/**
 * Props for the root view, which captures each touch that is to be ignored, so that no other view is pressed. The
 * phone's scroll views don't get the touch either, so a swipe that begins with it doesn't scroll.
 */
export const tapGuard: ViewProps = {
  onStartShouldSetResponderCapture(event) {
    const { pageX: x, pageY: y, timestamp: time } = event.nativeEvent;
    beginTouch({ x, y, time });
    return isTouchIgnored();
  },
  onTouchEndCapture: ({ nativeEvent }) => endTouch(nativeEvent.timestamp),
};
