import type { ViewProps } from 'react-native';
import { beginTouch, endTouch, isTouchIgnored } from './second-tap';

/**
 * For the root view. It takes a touch that is to be ignored, so that nothing else is pressed. The phone's scroll views
 * don't get it either: a swipe that begins with it does not scroll.
 */
export const tapGuard: ViewProps = {
  onStartShouldSetResponderCapture(event) {
    const { pageX: x, pageY: y, timestamp: time } = event.nativeEvent;
    beginTouch({ x, y, time });
    return isTouchIgnored();
  },
  onTouchEndCapture: ({ nativeEvent }) => endTouch(nativeEvent.timestamp),
};
