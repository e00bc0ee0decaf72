/** Facts about the phone and the build, read once at the start. */
export type Device = {
  os: 'android' | 'ios';
  systemName: string;
  systemVersion: string;
  /** Android's API level; null elsewhere. */
  apiLevel: number | null;
  model: string;
  appVersion: string;
  buildNumber: string;
};
