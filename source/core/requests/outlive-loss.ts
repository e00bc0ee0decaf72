import { NetworkError } from '../errors/errors';

/** Milliseconds before each further try. */
const PAUSES = [300, 1000, 2000];

/**
 * Asks again where the connection is lost, before that counts. A bad line breaks off one call in a few, and the start
 * makes so many that it would hardly ever succeed.
 */
export async function outliveLoss<Answer>(load: () => Promise<Answer>): Promise<Answer> {
  for (const pause of PAUSES) {
    try {
      return await load();
    } catch (error) {
      if (!(error instanceof NetworkError)) throw error;
    }
    await new Promise((resolve) => setTimeout(resolve, pause));
  }
  return load();
}
