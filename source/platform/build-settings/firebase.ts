import { getApps } from '@react-native-firebase/app';
import { sayOnce } from './say-once';

/** Whether this build can reach the service behind pushes and analytics. */
export function isFirebaseSetUp() {
  if (getApps().length > 0) return true;
  sayOnce('Pushes and analytics are silent: this build has no google-services.json.');
  return false;
}
