import { isAborted, PermissionError, unknownToError } from '../errors/errors';
import { answerInTime } from './answer-in-time';

/** Asks about goods, for a page that would otherwise wait for ever. The signal ends a request that hangs. */
export async function askShop<Answer>(
  scope: string,
  scopeData: Record<string, unknown>,
  load: (signal: AbortSignal) => Promise<Answer>,
) {
  const controller = new AbortController();
  const { signal } = controller;
  const answer = load(signal).catch((error: unknown) => {
    // The customer's session has ended on the way. As a guest he may look at goods all the same.
    if (!signal.aborted && (error instanceof PermissionError || isAborted(error))) return load(signal);
    throw error;
  });
  try {
    return await answerInTime(answer);
  } catch (error) {
    controller.abort();
    throw unknownToError(error).setScope(scope, scopeData);
  }
}
