import { startShopServer } from '../../shop-server/server';
import type { JournalEntry, Rule } from '../../shop-server/steering';
import { findLeaks } from './privacy';

export type LogRecord = { message: string; level_name: string; context: { env: string } };

/** A running shop server, and the methods with which a check reads and controls it. */
export class Shop {
  private forgotten: JournalEntry[] = [];

  constructor(
    readonly url: string,
    readonly close: () => Promise<void>,
  ) {}

  static async start(pageFolder?: string) {
    const { url, close } = await startShopServer({ port: 0, pageFolder });
    return new Shop(url, close);
  }

  /** The requests that the server has received, or only those of one kind: `calls('POST /orders-service/orders/')`. */
  async calls(kind?: string | RegExp): Promise<JournalEntry[]> {
    const calls: JournalEntry[] = await this.steer('GET', '/__journal');
    return calls.filter(({ method, path }) => {
      const name = `${method} ${path}`;
      return !kind || (typeof kind === 'string' ? name === kind : kind.test(name));
    });
  }

  /** The records that the app has sent to the chain's log. */
  log = async () => (await this.calls('POST /logs/getaway/')).map(({ body }) => body as LogRecord);

  /** The reports to the chain's log or statistics since the last `reset` that contain a token or a customer's data. */
  async leaks() {
    const customers = await Promise.all(['users', 'sessions', 'cards'].map((name) => this.read(name)));
    return findLeaks([...this.forgotten, ...(await this.calls())], customers);
  }

  async forgetCalls() {
    this.forgotten.push(...(await this.calls()));
    await this.steer('DELETE', '/__journal');
  }

  rule = (rule: Rule) => this.steer('POST', '/__rules', rule);
  removeRules = () => this.steer('DELETE', '/__rules');
  /** Sets the server's clock this many milliseconds ahead of the real time, or behind it if the number is negative. */
  shiftClock = (offset: number) => this.steer('POST', '/__clock', { offset });
  /** One collection of the data (`users`, `carts`, `orders`, `products` …). */
  read = <Data = unknown>(name: string): Promise<Data> => this.steer('GET', `/__state/${name}`);
  write = (name: string, data: unknown) => this.steer('PUT', `/__state/${name}`, data);

  async reset() {
    this.forgotten = [];
    await this.steer('POST', '/__reset');
  }

  private async steer(method: string, path: string, body?: unknown) {
    const answer = await fetch(this.url + path, {
      method,
      ...(body !== undefined && { body: JSON.stringify(body), headers: { 'content-type': 'application/json' } }),
    });
    if (!answer.ok) throw new Error(`${method} ${path}: ${answer.status} ${await answer.text()}`);
    return answer.headers.get('content-type')?.includes('json') ? answer.json() : undefined;
  }
}
