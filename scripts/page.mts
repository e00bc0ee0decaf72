import { buildPage } from './build';
import { step } from './steps';

const { failed } = await step('page', buildPage);
process.exitCode = failed;
