import { isAborted, NetworkError, PermissionError, unknownToError } from '../errors/errors';
import { i18n } from '../languages/messages';
import { waitAtMost } from '../patience';

/** After that the customer goes on with what is known, or asks again. */
const PATIENCE = 20_000;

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
    // Упс, здається, зʼєднання з інтернетом відсутнє!…
    if (!(await waitAtMost(PATIENCE, answer))) throw new NetworkError(i18n._('Ra5T6X'));
    return await answer;
  } catch (error) {
    controller.abort();
    throw unknownToError(error).setScope(scope, scopeData);
  }
}
