import { NetworkError } from '../errors/errors';
import { i18n } from '../languages/messages';
import { waitAtMost } from '../patience';

/** After that the customer goes on with what is known, or asks again. */
export const PATIENCE = 20_000;
/** For which a form stays locked while the server, or the bot check, says nothing. */
export const SILENCE = 30_000;

// Упс, здається, зʼєднання з інтернетом відсутнє!…
export const createLostConnection = () => new NetworkError(i18n._('Ra5T6X'));

/** The answer; without one in time, the failure of a lost connection. It may still come. */
export async function answerInTime<Answer>(answer: Promise<Answer>, patience = PATIENCE): Promise<Answer> {
  if (!(await waitAtMost(patience, answer))) throw createLostConnection();
  return answer;
}
