import { afterAll, beforeAll } from 'vitest';
import { startShopServer } from './server';

/** A shop that is open while the tests of a file run. `call` gives the envelope; with a body it posts, unless told. */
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
