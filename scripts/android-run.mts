import { runAndroidChecks } from './readings';
import { finish, step } from './steps';

// `npm run android-run pushes` takes only the files of that name.
finish([await step('Android run', () => runAndroidChecks(process.argv.slice(2)))]);
