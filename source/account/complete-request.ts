import { NetworkError } from '../core/errors/errors';
import { FORM_TIMEOUT, waitAtMost } from '../core/timeouts';

type Outcomes<Answer> = { onAnswer: (answer: Answer) => unknown; onFailure: (error: unknown) => void };

/**
 * Waits for a request and for what follows from its answer. Gives false if the server says nothing for too long: the
 * customer can go on then, and an answer that comes later still counts.
 */
export async function completeRequest<Answer>(request: Promise<Answer>, { onAnswer, onFailure }: Outcomes<Answer>) {
  let isGivenUp = false;
  const end = request.then(onAnswer).catch((error: unknown) => {
    // That the line is silent he knows by then, and another try may have got through.
    if (!isGivenUp || !(error instanceof NetworkError)) onFailure(error);
  });
  const isAnswered = await waitAtMost(
    FORM_TIMEOUT,
    request.catch(() => {}),
  );
  if (isAnswered) await end;
  else isGivenUp = true;
  return isAnswered;
}
