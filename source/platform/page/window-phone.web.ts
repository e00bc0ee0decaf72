import { scan } from '../camera/camera.web';
import { setAppState } from '../device/app-state.web';
import { pressBack } from '../device/back-key.web';
import { openLink } from '../links/links.web';
import { pressNotification, receivePush } from '../push/push.web';
import { answer, records } from './phone-records';

/** Simulates in the browser what a phone does to the app. */
const phone = { openLink, receivePush, pressNotification, setAppState, pressBack, scan, answer, records };

declare global {
  interface Window {
    phone?: typeof phone;
  }
}

if (process.env.EXPO_PUBLIC_BUILD_ENV !== 'production') window.phone = phone;
