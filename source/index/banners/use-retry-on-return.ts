import { useEffect, useEffectEvent } from 'react';
import { useReferenceContext } from '../../catalog-data/reference/reference.provider';
import { useIsScreenFocused } from '../../components/frame/use-is-screen-focused';
import { retryPictures } from '../../components/pictures/failed-pictures';
import { useAppActiveState } from '../../core/lifecycle/use-app-active-state';

/**
 * Retries a failed load and failed pictures when the screen or the app comes to the front. For blocks that show the
 * customer no message if they fail to load. Also retries as soon as the settings have loaded after a failed start,
 * because the server can then be reached.
 */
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
