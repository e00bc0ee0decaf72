import { useEffect, useEffectEvent } from 'react';
import { appState } from '../../platform/device/app-state';

const RETURN_DELAY = 500;

/** Calls `onReturn` half a second after each return to the foreground. A redraw in between doesn't cancel the call. */
export function useAppActiveState(onReturn: () => void, onLeave?: () => void) {
  const handleReturn = useEffectEvent(onReturn);
  const handleLeave = useEffectEvent(() => onLeave?.());

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const unsubscribe = appState.subscribe((state) => {
      if (state !== 'active') return handleLeave();
      clearTimeout(timer);
      timer = setTimeout(() => handleReturn(), RETURN_DELAY);
    });
    return () => {
      clearTimeout(timer);
      unsubscribe();
    };
  }, []);
}
