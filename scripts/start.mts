import { buildPage } from './build';
import { startLocalShop } from './serve';
import { step } from './steps';

// The server starts first, so that nobody waits for the page's build only to learn that the port is taken.
const { url } = await startLocalShop();
const { failed } = await step('page', buildPage);
if (failed) process.exit(1);
console.log(`\nZelvora is open at ${url}\nCtrl-C closes it.`);
