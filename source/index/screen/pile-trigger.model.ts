import { createStore } from 'zustand';

const SCROLL_TRIGGER = 100;

/**
 * A store whose value changes whenever the customer has dragged the list far enough since the last change. Each change
 * moves the pile of recently viewed products. Only the pile subscribes to the store, so nothing else is redrawn.
 */
export function createPileTrigger() {
  const store = createStore(() => false);
  let lastOffset = 0;

  const follow = (offset: number) => {
    if (Math.abs(Math.round(offset) - lastOffset) <= SCROLL_TRIGGER) return;
    lastOffset = offset;
    store.setState((trigger) => !trigger, true);
  };
  return { ...store, follow };
}

export type PileTrigger = ReturnType<typeof createPileTrigger>;
