import { AppState as PhoneAppState } from 'react-native';
import type { AppState, AppStateName } from './app-state.types';

// Until the phone reports a state, the app is being opened, which counts as "active".
const nameOf = (status?: string | null): AppStateName =>
  status === 'background' || status === 'inactive' ? status : 'active';

export const appState: AppState = {
  current: () => nameOf(PhoneAppState.currentState),
  subscribe(listener) {
    const subscription = PhoneAppState.addEventListener('change', (status) => listener(nameOf(status)));
    return () => subscription.remove();
  },
};
