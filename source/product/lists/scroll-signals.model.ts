import { createStore } from 'zustand';

const SCROLL_UP_FROM = 250;
const PILE_STEP = 50;

/**
 * A list's scroll position, reduced to what React components need. Only the piles and the scroll-up button subscribe to
 * it. From the offset `pileArea` on, the piles are off the screen.
 */
export function createScrollSignals(pileArea = Infinity) {
  const store = createStore(() => ({ isFarDown: false, pileTrigger: false }));

  const follow = (offset: number) => {
    const { isFarDown, pileTrigger } = store.getState();
    if (offset < pileArea && Math.round(offset) % PILE_STEP === 0) store.setState({ pileTrigger: !pileTrigger });
    if (offset >= SCROLL_UP_FROM !== isFarDown) store.setState({ isFarDown: !isFarDown });
  };
  return { ...store, follow };
}

export type ScrollSignals = ReturnType<typeof createScrollSignals>;
