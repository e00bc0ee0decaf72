import { useState } from 'react';
import { useIsScreenFocused } from '../../components/frame/use-is-screen-focused';
import { getMonotonicTime } from '../../core/lifecycle/monotonic-time';
import { useIsAppActive } from '../../core/lifecycle/use-is-app-active';

/**
 * Milliseconds until prices and stock are outdated. If the customer returns from another app sooner, the app doesn't
 * load them again: on a bad connection, the request could fail, and the customer would lose prices that are still good.
 */
export const PRICES_LASTING = 10 * 60_000;

/** The time when the customer last came to this screen, from another screen or from outside the app. */
function useArrival() {
  const isFocused = useIsScreenFocused();
  const isInFront = useIsAppActive() && isFocused;
  const [arrival, setArrival] = useState(() => ({ isInFront, time: getMonotonicTime() }));
  if (arrival.isInFront !== isInFront) setArrival({ isInFront, time: isInFront ? getMonotonicTime() : arrival.time });
  return arrival.time;
}

/**
 * `areOld` says whether the customer has come back to outdated prices. `pricedAt` is a time from `getMonotonicTime`.
 * `renewal` changes each time that outdated prices have to be loaded again.
 */
export function useRenewal(pricedAt: number, isHeld: boolean) {
  const arrivedAt = useArrival();
  const areOld = !isHeld && arrivedAt - pricedAt > PRICES_LASTING;
  const [renewal, setRenewal] = useState(0);
  if (areOld && renewal !== arrivedAt) setRenewal(arrivedAt);
  return { areOld, renewal };
}
