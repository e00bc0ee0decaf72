import { createStore } from 'zustand';

const SCROLL_UP_FROM = 250;
const PILE_STEP = 50;
/** Beyond these offsets the piles have left the screen. */
const PILE_AREA = { oneColumn: 2510, twoColumns: 1010 };

/** All that React learns of the scrolling. Only the piles and the round button listen. */
export function createScrollSignals(isTwoColumns: boolean) {
  const store = createStore(() => ({ isFarDown: false, pileTrigger: false }));
  const pileArea = isTwoColumns ? PILE_AREA.twoColumns : PILE_AREA.oneColumn;

  const follow = (offset: number) => {
    const { isFarDown, pileTrigger } = store.getState();
    if (offset < pileArea && Math.round(offset) % PILE_STEP === 0) store.setState({ pileTrigger: !pileTrigger });
    if (offset >= SCROLL_UP_FROM !== isFarDown) store.setState({ isFarDown: !isFarDown });
  };
  return { ...store, follow };
}

export type ScrollSignals = ReturnType<typeof createScrollSignals>;
