import { afterAll, beforeAll } from 'vitest';
import { startShopServer } from './server';

/** A shop that is open while the tests of a file run. `call` gives the envelope; with a body it posts. */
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
    async call(path: string, body?: unknown) {
      const init = body === undefined ? {} : { method: 'POST', body: JSON.stringify(body) };
      return (await fetch(`${server.url}/api${path}`, init)).json();
    },
  };
}
