import { createEmitter } from '../emitter';
import type { AppState, AppStateName } from './app-state.types';

const changes = createEmitter<AppStateName>();
let current: AppStateName = 'active';

export function setAppState(state: AppStateName) {
  if (state === current) return;
  current = state;
  changes.send(state);
}

// Switching to another browser tab counts as switching to another app.
globalThis.document?.addEventListener('visibilitychange', () => setAppState(document.hidden ? 'background' : 'active'));

export const appState: AppState = {
  current: () => current,
  subscribe: changes.subscribe,
};
