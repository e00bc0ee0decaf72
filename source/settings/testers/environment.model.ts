import { ENVIRONMENT_KEY, isEnvironment, type Environment } from '../../core/config';
import { ValidationError } from '../../core/errors/errors';
import {
  getAsyncStorageData,
  getAsyncStorageMultiData,
  PHPSESSID,
  removeAsyncStorageData,
  setAsyncStorageData,
  SKIPPED_STORAGE_VERSION,
  USER_TEMP_DEV_TOKEN,
  USER_TEMP_PROD_TOKEN,
  USER_TEMP_STAGE_TOKEN,
} from '../../core/storage/storage';

export const environments = ['production', 'stage', 'dev'] as const;

/** Where the session's token waits while the app runs on another server. */
const tokenSlots: Record<Environment, string> = {
  production: USER_TEMP_PROD_TOKEN,
  stage: USER_TEMP_STAGE_TOKEN,
  dev: USER_TEMP_DEV_TOKEN,
};

export type SavedTokens = Partial<Record<Environment, string>>;

/** Only the servers on which a session waits. */
export async function readTempTokensFromStorage(): Promise<SavedTokens> {
  const kept = await getAsyncStorageMultiData(environments.map((environment) => tokenSlots[environment]));
  return Object.fromEntries(
    environments.map((environment, i) => [environment, kept[i]?.[1]]).filter(([, token]) => token),
  );
}

export async function readEnvironment(): Promise<Environment> {
  const kept = await getAsyncStorageData(ENVIRONMENT_KEY);
  return isEnvironment(kept) ? kept : 'production';
}

type EnvironmentChange = {
  from: Environment;
  to: Environment;
  /** Of the session that is left behind. */
  token?: string | null;
  /** With which the customer was last signed in where he goes. */
  savedToken?: string;
};

async function insist(isDone: Promise<boolean>) {
  if (!(await isDone)) throw new ValidationError('The phone refused a step of the change');
}

/** At each moment the phone names a server and no token of another one, whichever step it refuses. */
export async function changeEnvironment({ from, to, token, savedToken }: EnvironmentChange) {
  if (token) await insist(setAsyncStorageData(tokenSlots[from], token));
  await insist(removeAsyncStorageData(PHPSESSID));
  await insist(
    to === 'production' ? removeAsyncStorageData(ENVIRONMENT_KEY) : setAsyncStorageData(ENVIRONMENT_KEY, to),
  );
  if (savedToken) await insist(setAsyncStorageData(PHPSESSID, savedToken));
  await insist(removeAsyncStorageData(SKIPPED_STORAGE_VERSION));
}
