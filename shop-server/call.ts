import type { z } from 'zod';
import type { Shop } from './shop';
import { readList, type ShopRequest } from './shop-request';
import type { Kept, Language } from './texts';

/** Thrown by a call that the shop refuses, with the code by which the app picks its message. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    readonly data: unknown = null,
  ) {
    super(`Refused with ${code}`);
  }
}

/** One call of the API as the code that answers it sees it. */
export class Call {
  constructor(
    readonly shop: Shop,
    readonly request: ShopRequest,
    readonly params: Record<string, string>,
  ) {}

  get language(): Language {
    return this.request.query.language === 'ru' ? 'ru' : 'ua';
  }

  get token() {
    return this.request.headers.authorization?.replace(/^Token /, '');
  }

  /** Null for a guest. */
  get visitor() {
    const { sessions, users } = this.shop.data;
    const session = sessions.find(({ token }) => token === this.token);
    return users.find(({ id }) => id === session?.userId) ?? null;
  }

  /** A call that reads this is open only to a customer who has signed in. */
  get customer() {
    if (!this.visitor) throw new Refusal(401);
    return this.visitor;
  }

  /** A single text of the query; "" when it is missing. */
  text(key: string) {
    const value = this.request.query[key];
    return typeof value === 'string' ? value : '';
  }

  /** A number of the query, 0 or more; any other text is refused with the code. */
  number(key: string, whenMissing: number, code: number) {
    const text = this.text(key).trim();
    if (text === '') return whenMissing;
    if (!/^\d{1,15}(\.\d+)?$/.test(text)) throw new Refusal(code);
    return Number(text);
  }

  list(key: string) {
    return readList(this.request.query[key]);
  }

  /** The body; one of another shape is refused with the code. */
  body<Schema extends z.ZodType>(schema: Schema, code: number): z.output<Schema> {
    const { data, success } = schema.safeParse(this.request.body);
    if (!success) throw new Refusal(code);
    return data;
  }

  /** The body; a field that is missing or wrong gives the code, by its path: "ownSizes.shoesSize", "types.*". */
  fields<Schema extends z.ZodType>(schema: Schema, codes: { missing: number; [path: string]: number }) {
    const { data, error } = schema.safeParse(this.request.body, { reportInput: true });
    if (!error) return data;
    const issue = error.issues.find(({ input }) => input === undefined) ?? error.issues[0];
    const path = issue?.path.map((key) => (typeof key === 'number' ? '*' : key)).join('.') ?? '';
    throw new Refusal((issue?.input !== undefined && codes[path]) || codes.missing);
  }
}

export type Route = {
  method: string;
  path: string;
  /** What the app expects as `data`; null where nobody reads it. */
  schema: z.ZodType | null;
  answer: (call: Call) => unknown;
};

export function route<Schema extends z.ZodType | null>(
  call: `${'GET' | 'POST' | 'PUT' | 'DELETE'} /${string}`,
  schema: Schema,
  answer: (call: Call) => Schema extends z.ZodType ? Kept<z.input<Schema>> : void,
): Route {
  const [method = '', path = ''] = call.split(' ');
  return { method, path, schema, answer };
}
