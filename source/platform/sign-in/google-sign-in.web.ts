import { askPhone } from '../page/phone-records';
import type { GoogleSignIn } from './google-sign-in.types';

export const googleSignIn: GoogleSignIn = {
  getIdToken: () => askPhone('googleSignIn', 'browser-google-token'),
  signOut: () => askPhone('googleSignOut', undefined),
};
