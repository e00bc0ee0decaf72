import { ValidationError } from '../source/core/errors/errors';
import type { Language } from '../source/core/languages/locales.constants';
import { i18n } from '../source/core/languages/messages';
import type { apiRequest } from '../source/core/requests/request';
import type { Session } from '../source/core/session/session.schema';
import { createAppStore, type AppContext } from '../source/core/stores/app.provider';

export type TestCall = {
  method: string;
  /** The template that the operation named, or its path without a query. */
  route: string;
  /** Everything filled in, with the query. */
  path: string;
  body: unknown;
  headers: Record<string, string>;
  /** Aborted when the app breaks the call off. */
  signal?: AbortSignal;
};

type TestAppOptions = { session?: Session | null; language?: Language };

/** What a test answers with where the server refuses the call. */
export const refusal = (code: number, data: unknown = null) => new ValidationError(`${code}`, { code, data });

/**
 * An application context for the test of a store. It is the app's own, only that the server is a table:
 *
 *   const app = createTestApp({
 *     '/seasons-service/': [{ id: 7, name: 'Літо' }],
 *     'PUT /users/:userId/': ({ body }) => body,
 *     'POST /orders-service/orders/': refusal(4003),
 *   });
 *   const store = createSeasonStore(app);
 *
 * `app.calls` holds what was asked, oldest first.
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
