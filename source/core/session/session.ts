import { createEmitter } from '../../platform/emitter';
import { ORDER_FORM_SERIALIZATION_NAME, UNANSWERED_ORDER } from '../delivery/delivery.constants';
import {
  CHANGE_PHONE_TRY,
  PHPSESSID,
  removeAsyncStorageData,
  removeAsyncStorageDataIf,
  setAsyncStorageData,
} from '../storage/storage';

const refusedTokens = createEmitter<string>();

/** Tells which token the server no longer accepts. */
export const onTokenRefused = refusedTokens.subscribe;

const companions = [CHANGE_PHONE_TRY, ORDER_FORM_SERIALIZATION_NAME, UNANSWERED_ORDER];
const removeCompanions = () => companions.forEach((key) => void removeAsyncStorageData(key));

const signedOutTokens = new Set<string>();
let unconfirmedToken: string | null = null;

/** The session's token as the phone keeps it from one start to the next. */
export const SessionProvider = {
  setSessionCookie(token: string) {
    if (!token) return;
    unconfirmedToken = null;
    // The server may give a customer the same one again.
    signedOutTokens.delete(token);
    void setAsyncStorageData(PHPSESSID, token);
  },

  removeSessionCookie() {
    unconfirmedToken = null;
    void removeAsyncStorageData(PHPSESSID);
    removeCompanions();
  },

  /** The start could not learn whose token this is. Until the server tells, the phone is in the hands of a guest. */
  setUnconfirmed(token: string | null) {
    unconfirmedToken = token;
  },
  getUnconfirmed: () => unconfirmedToken,

  /** The customer is leaving: what is refused to this token from now on is nobody's concern. */
  signOut(token: string) {
    signedOutTokens.add(token);
  },
  isSignedOut: (token: string) => signedOutTokens.has(token),

  /** A late refusal of an earlier token leaves the next customer signed in, and his checkout draft in place. */
  refuseToken(token: string) {
    refusedTokens.send(token);
    // What the phone has kept since its start is the guest's: above all the order that may have been made.
    const isGuestHere = token === unconfirmedToken;
    if (isGuestHere) unconfirmedToken = null;
    void removeAsyncStorageDataIf(PHPSESSID, token).then((wasKept) => wasKept && !isGuestHere && removeCompanions());
  },
};
