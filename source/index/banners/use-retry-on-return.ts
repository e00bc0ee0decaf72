import { useEffect, useEffectEvent } from 'react';
import { useReferenceContext } from '../../catalog-data/reference/reference.provider';
import { useIsScreenFocused } from '../../components/frame/use-is-screen-focused';
import { retryPictures } from '../../components/pictures/failed-pictures';
import { useAppActiveState } from '../../core/lifecycle/use-app-active-state';

/** What has failed in silence is loaded again once the screen or the app is in front, or a late start gets through. */
export function useRetryOnReturn(error: unknown, reload: () => Promise<void>) {
  const isFocused = useIsScreenFocused();
  const hasStarted = useReferenceContext(({ states }) => states.getSettings.isLoaded);
  const retry = () => {
    if (!isFocused) return;
    retryPictures();
    if (error) void reload();
  };
  useAppActiveState(retry);
  const retryNow = useEffectEvent(retry);
  useEffect(() => retryNow(), [isFocused, hasStarted]);
}
