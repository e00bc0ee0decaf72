import { AppState as PhoneAppState } from 'react-native';
import type { AppState, AppStateName } from './app-state.types';

// Before the phone has told the state, the app is being opened.
const nameOf = (status?: string | null): AppStateName =>
  status === 'background' || status === 'inactive' ? status : 'active';

export const appState: AppState = {
  current: () => nameOf(PhoneAppState.currentState),
  subscribe(listener) {
    const subscription = PhoneAppState.addEventListener('change', (status) => listener(nameOf(status)));
    return () => subscription.remove();
  },
};
