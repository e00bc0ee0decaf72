import { buildPage } from './build';
import { openShop } from './serve';
import { step } from './steps';

// First the port: whoever finds it taken should not wait for the page.
const { url } = await openShop();
const { failed } = await step('page', buildPage);
if (failed) process.exit(1);
console.log(`\nZelvora is open at ${url}\nCtrl-C closes it.`);
