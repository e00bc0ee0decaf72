import { copyFonts } from './build';
import { runBundler } from './bundler';
import { openShop } from './serve';

// The bundler gives out the page itself, from a port of its own. The shop server is reached across origins.
const { url } = await openShop();
copyFonts();
await runBundler(['start', '--web', '--localhost'], url, { BROWSER: 'none' });
