import { createEmitter } from '../emitter';
import type { AppState, AppStateName } from './app-state.types';

const changes = createEmitter<AppStateName>();
let current: AppStateName = 'active';

export function setAppState(state: AppStateName) {
  if (state === current) return;
  current = state;
  changes.send(state);
}

// Another tab in front is another app in front.
globalThis.document?.addEventListener('visibilitychange', () => setAppState(document.hidden ? 'background' : 'active'));

export const appState: AppState = {
  current: () => current,
  subscribe: changes.subscribe,
};
