import { createStore, useStore } from 'zustand';

const starts = createStore(() => 0);

export const useStartCount = () => useStore(starts);

/** Runs the start-up again and builds all stores anew, without loading the program once more. For the gallery. */
export const startAnew = () => starts.setState((count) => count + 1, true);
