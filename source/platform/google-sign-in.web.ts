import type { GoogleSignIn } from './google-sign-in.types';
import { askPhone } from './phone-records';

export const googleSignIn: GoogleSignIn = {
  getIdToken: () => askPhone('googleSignIn', 'browser-google-token'),
  signOut: async () => {},
};
