import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { buildSettings } from '../build-settings/build-settings';
import { sayOnce } from '../build-settings/say-once';
import type { GoogleSignIn } from './google-sign-in.types';

/** Says whether this build has an account with the service. */
function configure() {
  const { googleWebClientId: webClientId, googleIosClientId } = buildSettings;
  if (webClientId) GoogleSignin.configure({ webClientId, iosClientId: googleIosClientId || undefined });
  else sayOnce('Google sign-in is silent: this build has no EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID.');
  return Boolean(webClientId);
}

export const googleSignIn: GoogleSignIn = {
  async getIdToken() {
    if (!configure()) return null;
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
    // Or it would take the account of last time without asking, whoever holds the phone now.
    if (GoogleSignin.hasPreviousSignIn()) await GoogleSignin.signOut();
    return (await GoogleSignin.signIn()).data?.idToken ?? null;
  },
  async signOut() {
    if (!configure() || !GoogleSignin.hasPreviousSignIn()) return;
    try {
      await GoogleSignin.revokeAccess();
    } finally {
      // Revoking needs the network; without one the account must still leave the app.
      await GoogleSignin.signOut();
    }
  },
};
