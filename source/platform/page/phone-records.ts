import type { CameraPermissionStatus } from '../camera/camera.types';

/** In the browser: what the app told the phone, and what a check lets the phone answer. */
export type PhoneRecord = {
  kind: 'analytics' | 'marketing' | 'share' | 'clipboard' | 'openAddress' | 'review' | 'notification' | 'restart';
  name: string;
  data: unknown;
};

/** The questions to the phone with what they give. */
export type PhoneAnswers = {
  /** The account's ID token; null: the customer turned back. */
  googleSignIn: string | null;
  /** Gives nothing, but can fail. */
  googleSignOut: void;
  /** The text that the check's page posts; null: nothing ever comes. */
  botCheck: string | null;
  cameraPermission: CameraPermissionStatus;
  /** Whether the phone has one. */
  backCamera: boolean;
  notificationPermission: boolean;
  /** What the clipboard holds. */
  clipboard: string;
  /** Whether the customer shared. */
  share: boolean;
  /** Whether the phone has an app for the address. */
  openAddress: boolean;
};

/** Any question can fail as well, with this text. */
type Failure = { error: string };
type Question = keyof PhoneAnswers;

const KEPT_RECORDS = 'phone-records';
export const records: PhoneRecord[] = JSON.parse(globalThis.sessionStorage?.getItem(KEPT_RECORDS) ?? '[]');
globalThis.sessionStorage?.removeItem(KEPT_RECORDS);

/** A restart loads the page anew; whoever watches the phone still wants to see what came before it. */
export const keepRecords = () => sessionStorage.setItem(KEPT_RECORDS, JSON.stringify(records));

export function tellPhone(kind: PhoneRecord['kind'], name: string, data: unknown = null) {
  records.push({ kind, name, data });
}

const prepared: { name: Question; outcome: unknown }[] = [];

/** Lays down what the next question of this name gives; several are given in turn. */
export function answer<Name extends Question>(name: Name, outcome: PhoneAnswers[Name] | Failure) {
  prepared.push({ name, outcome });
}

export const hasAnswer = (name: Question) => prepared.some((answer) => answer.name === name);

/** Gives what was laid down for the question, or else the usual. */
export async function askPhone<Name extends Question>(name: Name, usual: PhoneAnswers[Name]) {
  const place = prepared.findIndex((answer) => answer.name === name);
  if (place < 0) return usual;
  const outcome = prepared.splice(place, 1)[0]?.outcome as PhoneAnswers[Name] | Failure;
  if (typeof outcome === 'object' && outcome !== null) throw new Error(outcome.error);
  return outcome;
}
