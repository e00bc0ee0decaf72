import { setAppState } from './app-state.web';
import type { BackKey } from './back-key.types';

const listeners: (() => boolean)[] = [];

// Escape is the back key. An open alert and react-native-web's Modal take it before it gets here.
globalThis.window?.addEventListener('keyup', ({ key }) => {
  if (key !== 'Escape') return;
  const isUsed = [...listeners].reverse().some((listener) => listener());
  if (!isUsed) setAppState('background');
});

export function pressBack() {
  const target = document.activeElement ?? document.body;
  target.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }));
}

export const backKey: BackKey = {
  subscribe(listener) {
    // Each subscription counts by itself, even if two share a function.
    const own = () => listener();
    listeners.push(own);
    return () => {
      if (listeners.includes(own)) listeners.splice(listeners.indexOf(own), 1);
    };
  },
};
