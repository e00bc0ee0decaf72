import { createSignal } from '../../platform/signal';
import { ORDER_FORM_SERIALIZATION_NAME, UNANSWERED_ORDER } from '../delivery/delivery.constants';
import {
  CHANGE_PHONE_TRY,
  PHPSESSID,
  removeAsyncStorageData,
  removeAsyncStorageDataIf,
  setAsyncStorageData,
} from '../storage/storage';

const refusedTokens = createSignal<string>();

/** Tells which token the server no longer accepts. */
export const onTokenRefused = refusedTokens.subscribe;

const companions = [CHANGE_PHONE_TRY, ORDER_FORM_SERIALIZATION_NAME, UNANSWERED_ORDER];
const removeCompanions = () => companions.forEach((key) => void removeAsyncStorageData(key));

const signedOutTokens = new Set<string>();

/** The session's token as the phone keeps it from one start to the next. */
export const SessionProvider = {
  setSessionCookie(token: string) {
    if (token) void setAsyncStorageData(PHPSESSID, token);
  },

  removeSessionCookie() {
    void removeAsyncStorageData(PHPSESSID);
    removeCompanions();
  },

  /** The customer is leaving: what is refused to this token from now on is nobody's concern. */
  signOut(token: string) {
    signedOutTokens.add(token);
  },
  isSignedOut: (token: string) => signedOutTokens.has(token),

  /** A late refusal of an earlier token leaves the next customer signed in, and his checkout draft in place. */
  refuseToken(token: string) {
    refusedTokens.send(token);
    void removeAsyncStorageDataIf(PHPSESSID, token).then((wasKept) => wasKept && removeCompanions());
  },
};
