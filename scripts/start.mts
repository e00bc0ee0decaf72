import { buildPage } from './build';
import { startLocalShop } from './serve';
import { step } from './steps';

// First the port: whoever finds it taken should not wait for the page.
const { url } = await startLocalShop();
const { failed } = await step('page', buildPage);
if (failed) process.exit(1);
console.log(`\nZelvora is open at ${url}\nCtrl-C closes it.`);
