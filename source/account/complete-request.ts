import { waitAtMost } from '../core/patience';
import { SILENCE } from '../core/requests/answer-in-time';

type Outcomes<Answer> = { onAnswer: (answer: Answer) => unknown; onFailure: (error: unknown) => void };

/**
 * Waits for a request and for what follows from its answer. Gives false if the server says nothing for too long: the
 * customer can go on then, and an answer that comes later still counts.
 */
export async function completeRequest<Answer>(request: Promise<Answer>, { onAnswer, onFailure }: Outcomes<Answer>) {
  const end = request.then(onAnswer).catch(onFailure);
  const isAnswered = await waitAtMost(
    SILENCE,
    request.catch(() => {}),
  );
  if (isAnswered) await end;
  return isAnswered;
}
