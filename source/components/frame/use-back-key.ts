import { useEffect } from 'react';
import { backKey } from '../../platform/device/back-key';
import { useStableCallback } from '../use-stable-callback';

/** Runs the handler in place of going back, as long as it is active. The latest to become active hears the key. */
export function useBackKey(isActive: boolean, handler: () => void) {
  const handle = useStableCallback(handler);
  useEffect(() => {
    if (!isActive) return;
    return backKey.subscribe(() => {
      handle();
      return true;
    });
  }, [isActive, handle]);
}
