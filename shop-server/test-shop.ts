import { afterAll, beforeAll } from 'vitest';
import { startShopServer } from './server';

/**
 * Runs a shop server during the tests of a file. `call` returns the API's whole answer: `code`, `status` and `data`. If
 * `call` gets a body, it sends a POST, unless `method` says otherwise.
 */
export function openShop() {
  let server: Awaited<ReturnType<typeof startShopServer>>;
  beforeAll(async () => {
    server = await startShopServer({ port: 0 });
  });
  afterAll(() => server.close());

  return {
    get url() {
      return server.url;
    },
    async call(path: string, body?: unknown, { method = 'POST', token = '', headers: more = {} } = {}) {
      const headers: HeadersInit = { ...(token && { authorization: `Token ${token}` }), ...more };
      const init = body === undefined ? { headers } : { headers, method, body: JSON.stringify(body) };
      return (await fetch(`${server.url}/api${path}`, init)).json();
    },
    steer: (method: string, path: string, body?: unknown) =>
      fetch(server.url + path, { method, body: JSON.stringify(body) }),
  };
}
