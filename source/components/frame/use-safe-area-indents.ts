import { useMemo } from 'react';
import { useSafeAreaInsets, type EdgeInsets } from 'react-native-safe-area-context';
import { DEVICE_HEIGHT, DEVICE_WIDTH, indent } from '../theme/style.constants';

/** Without a notch or a camera hole, a status bar is 24 points high, give or take a pixel. */
export const getHasNotch = ({ top }: EdgeInsets) => Math.round(top) > 24;

/** The row of a screen's header, below the status bar. */
export const getHeaderRow = (insets: EdgeInsets) =>
  getHasNotch(insets) ? { height: 40, paddingBottom: indent.default } : { height: 45, paddingBottom: indent.small };

/**
 * The size of the touch areas in the header. They extend beyond the header's row, because with a notch, the row has
 * only 24 points for its content.
 */
export const HEADER_TOUCH_SIZE = 44;
const TAB_BAR_HEIGHT = 65;
const ROOM_BELOW_LABELS = 8;
const HIGHEST_GESTURE_BAR = 34;

/**
 * The tab bar extends halfway into the area of a gesture bar. With three-button navigation, only the empty space below
 * the tabs' labels extends into the area of the buttons, because otherwise the buttons would cover the labels.
 */
const getBarInset = (bottom: number) => (bottom > HIGHEST_GESTURE_BAR ? bottom - ROOM_BELOW_LABELS : bottom / 2);

/** The sizes left for a screen between notch, header, tab bar and navigation bar. */
export function getSafeAreaIndents(insets: EdgeInsets) {
  const safeAreaHeight = DEVICE_HEIGHT - insets.top - insets.bottom;
  const barInset = getBarInset(insets.bottom);
  return {
    insets,
    safeAreaHeight,
    safeAreaWidth: DEVICE_WIDTH - insets.left - insets.right,
    tabBar: { height: TAB_BAR_HEIGHT, insets: barInset, fullHeight: TAB_BAR_HEIGHT + barInset },
    screenAvailableAreaHeight: DEVICE_HEIGHT - insets.top - getHeaderRow(insets).height - TAB_BAR_HEIGHT - barInset,
  };
}

export function useSafeAreaIndents() {
  const insets = useSafeAreaInsets();
  return useMemo(() => getSafeAreaIndents(insets), [insets]);
}
