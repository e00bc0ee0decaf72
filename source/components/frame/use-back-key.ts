import { useEffect } from 'react';
import { backKey } from '../../platform/device/back-key';
import { useStableCallback } from '../use-stable-callback';

/**
 * While `isActive` is true, the back key runs the handler instead of going back. If several handlers are active, only
 * the one that became active last runs.
 */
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
