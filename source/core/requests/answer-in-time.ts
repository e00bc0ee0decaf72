import { NetworkError } from '../errors/errors';
import { i18n } from '../languages/messages';
import { waitAtMost } from '../patience';

/** After that the customer goes on with what is known, or asks again. */
const PATIENCE = 20_000;

/** The answer; without one in time, the failure of a lost connection. It may still come. */
export async function answerInTime<Answer>(answer: Promise<Answer>, patience = PATIENCE): Promise<Answer> {
  // Упс, здається, зʼєднання з інтернетом відсутнє!…
  if (!(await waitAtMost(patience, answer))) throw new NetworkError(i18n._('Ra5T6X'));
  return answer;
}
