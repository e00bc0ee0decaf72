import type { CameraPermissionStatus } from '../camera/camera.types';

/** Something that the app would tell a phone, such as a text to share. In a browser, it is recorded for tests. */
export type PhoneRecord = {
  kind: 'analytics' | 'marketing' | 'share' | 'clipboard' | 'openAddress' | 'review' | 'notification' | 'restart';
  name: string;
  data: unknown;
};

/** The app's questions to the phone, with the types of their answers. In a browser, a test can set the answers. */
export type PhoneAnswers = {
  /** The account's ID token; null if the customer cancelled. */
  googleSignIn: string | null;
  /** Has no answer, but can fail. */
  googleSignOut: void;
  /** The message that the bot check's page posts; null if it never posts one. */
  botCheck: string | null;
  cameraPermission: CameraPermissionStatus;
  /** Whether the phone has a back camera. */
  backCamera: boolean;
  notificationPermission: boolean;
  /** The clipboard's content. */
  clipboard: string;
  /** False if the customer cancelled the share sheet. */
  share: boolean;
  /** Whether the phone has an app for the address. */
  openAddress: boolean;
};

/** A test can set this instead of an answer: `askPhone` then throws an error with this message. */
type Failure = { error: string };
type Question = keyof PhoneAnswers;

const KEPT_RECORDS = 'phone-records';
export const records: PhoneRecord[] = JSON.parse(globalThis.sessionStorage?.getItem(KEPT_RECORDS) ?? '[]');
globalThis.sessionStorage?.removeItem(KEPT_RECORDS);

/** Stores the records before a restart reloads the page, so that they can still be read afterwards. */
export const keepRecords = () => sessionStorage.setItem(KEPT_RECORDS, JSON.stringify(records));

export function tellPhone(kind: PhoneRecord['kind'], name: string, data: unknown = null) {
  records.push({ kind, name, data });
}

const prepared: { name: Question; outcome: unknown }[] = [];

/** Sets the phone's answer to the app's next question of this name. Several answers are used one after the other. */
export function answer<Name extends Question>(name: Name, outcome: PhoneAnswers[Name] | Failure) {
  prepared.push({ name, outcome });
}

export const hasAnswer = (name: Question) => prepared.some((answer) => answer.name === name);

/** Returns the next answer that was set for this question, or else the usual one. */
export async function askPhone<Name extends Question>(name: Name, usual: PhoneAnswers[Name]) {
  const place = prepared.findIndex((answer) => answer.name === name);
  if (place < 0) return usual;
  const outcome = prepared.splice(place, 1)[0]?.outcome as PhoneAnswers[Name] | Failure;
  if (typeof outcome === 'object' && outcome !== null) throw new Error(outcome.error);
  return outcome;
}
