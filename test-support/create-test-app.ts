import { ValidationError } from '../source/core/errors/errors';
import type { Language } from '../source/core/languages/locales.constants';
import { i18n } from '../source/core/languages/messages';
import type { apiRequest } from '../source/core/requests/request';
import type { Session } from '../source/core/session/session.schema';
import { createAppStore, type AppContext } from '../source/core/stores/app.provider';

export type TestCall = {
  method: string;
  /**
   * The template of the path, such as `/users/:userId/`. If the store has called `api` with a plain path, `route` is
   * that path without its query.
   */
  route: string;
  /** The path with all parameters filled in, and with the query. */
  path: string;
  body: unknown;
  headers: Record<string, string>;
  /** Aborts when the app cancels the call. */
  signal?: AbortSignal;
};

type TestAppOptions = { session?: Session | null; language?: Language };

/** An answer with which the server refuses the call. */
export const refusal = (code: number, data: unknown = null) => new ValidationError(`${code}`, { code, data });

/**
 * Creates an application context for testing a store. It is the app's own context, with a table of answers instead of
 * the server:
 *
 *   const app = createTestApp({
 *     '/seasons-service/': [{ id: 7, name: 'Літо' }],
 *     'PUT /users/:userId/': ({ body }) => body,
 *     'POST /orders-service/orders/': refusal(4003),
 *   });
 *   const store = createSeasonStore(app);
 *
 * `app.calls` lists the requests, oldest first.
 */
export function createTestApp(
  answers: Record<string, unknown> = {},
  { session = null, language = 'ua' }: TestAppOptions = {},
): AppContext & { calls: TestCall[] } {
  const calls: TestCall[] = [];

  const request: typeof apiRequest = async (path, _language, { method = 'GET', body } = {}, headers = {}, ...rest) => {
    const [signal, template = path] = rest;
    const route = template.replace(/\?.*/, '');
    const call: TestCall = { method, route, path, body, headers, signal };
    calls.push(call);
    const name = [`${method} ${route}`, route].find((key) => Object.hasOwn(answers, key));
    if (name === undefined) throw new Error(`The test has no answer for ${method} ${route}`);
    const answer = answers[name];
    const data = await (typeof answer === 'function' ? answer(call) : answer);
    if (data instanceof Error) throw data;
    return [{ code: 200, status: 'ok', data }, new Headers(), performance.now()];
  };

  const { store } = createAppStore({ i18n, language, session, request });
  return { ...store.getState(), calls };
}
