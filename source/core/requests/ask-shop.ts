import { unknownToError } from '../errors/errors';
import { answerInTime } from './answer-in-time';
import { outliveSession } from './outlive-session';

/** Asks about goods, for a page that would otherwise wait for ever. The signal ends a request that hangs. */
export async function askShop<Answer>(
  scope: string,
  scopeData: Record<string, unknown>,
  load: (signal: AbortSignal) => Promise<Answer>,
) {
  const controller = new AbortController();
  const { signal } = controller;
  try {
    return await answerInTime(outliveSession(() => load(signal), signal));
  } catch (error) {
    controller.abort();
    throw unknownToError(error).setScope(scope, scopeData);
  }
}
