import { copyFonts } from './build';
import { runBundler } from './bundler';
import { startLocalShop } from './serve';

// The bundler gives out the page itself, from a port of its own. The shop server is reached across origins.
const { url } = await startLocalShop();
copyFonts();
await runBundler(['start', '--web', '--localhost'], url, {
  BROWSER: 'none',
  // Otherwise it fetches a debugger for phones, and warns where it can't.
  EXPO_UNSTABLE_HEADLESS: '1',
  // One bundle, so that the first visit of a screen does not wait for the bundler.
  EXPO_NO_METRO_LAZY: '1',
});
