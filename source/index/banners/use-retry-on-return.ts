import { useEffect, useEffectEvent } from 'react';
import { useIsScreenFocused } from '../../components/frame/use-is-screen-focused';
import { retryPictures } from '../../components/pictures/failed-pictures';
import { useAppActiveState } from '../../core/lifecycle/use-app-active-state';
import { useAppOperations } from '../../core/stores/app.provider';

/** What has failed in silence is loaded again when the screen or the app returns to the front, or a customer comes. */
export function useRetryOnReturn(error: unknown, reload: () => Promise<void>) {
  const isFocused = useIsScreenFocused();
  const { onSessionChange } = useAppOperations();
  const retry = () => {
    if (!isFocused) return;
    retryPictures();
    if (error) void reload();
  };
  useAppActiveState(retry);
  const retryNow = useEffectEvent(retry);
  useEffect(() => retryNow(), [isFocused]);
  useEffect(() => onSessionChange(() => retryNow()), [onSessionChange]);
}
