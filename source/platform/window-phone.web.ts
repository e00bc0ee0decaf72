import { setAppState } from './app-state.web';
import { pressBack } from './back-key.web';
import { scan } from './camera.web';
import { openLink } from './links.web';
import { answer, records } from './phone-records';
import { pressNotification, receivePush } from './push.web';

/** Does to the app in the browser what a phone does to it. */
const phone = { openLink, receivePush, pressNotification, setAppState, pressBack, scan, answer, records };

declare global {
  interface Window {
    phone?: typeof phone;
  }
}

if (process.env.EXPO_PUBLIC_BUILD_ENV !== 'production') window.phone = phone;
