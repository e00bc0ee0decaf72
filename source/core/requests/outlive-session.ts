import { isAborted, PermissionError } from '../errors/errors';

/**
 * Asks once more where the customer's session has ended on the way: as a guest he may know it all the same. The signal
 * is the one by which the caller himself breaks off.
 */
export const outliveSession = <Answer>(load: () => Promise<Answer>, signal?: AbortSignal): Promise<Answer> =>
  load().catch((error: unknown) => {
    if (!signal?.aborted && (error instanceof PermissionError || isAborted(error))) return load();
    throw error;
  });
