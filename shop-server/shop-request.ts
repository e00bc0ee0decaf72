import type { IncomingHttpHeaders, IncomingMessage } from 'node:http';
import { text } from 'node:stream/consumers';
import { parse, type ParsedQs } from 'qs';

export type ShopRequest = {
  method: string;
  /** Path and query as they came. */
  url: string;
  /** Without `/api`; `isApi` tells whether the path began with it. */
  path: string;
  isApi: boolean;
  /** The beginning of the URL by which the shop was reached, without a slash at the end: "http://localhost:4010". */
  site: string;
  query: ParsedQs;
  headers: IncomingHttpHeaders;
  /** The parsed JSON, or the original string if the body is not JSON; null without a body. */
  body: unknown;
};

export async function readRequest(request: IncomingMessage): Promise<ShopRequest> {
  const { url = '/' } = request;
  const [address = '/', search = ''] = url.split(/\?(.*)/s);
  const isApi = address.startsWith('/api/');
  return {
    method: request.method ?? 'GET',
    url,
    path: isApi ? address.slice('/api'.length) : address,
    isApi,
    site: `http://${request.headers.host}`,
    query: parse(search, { arrayLimit: 10_000, parameterLimit: 10_000 }),
    headers: request.headers,
    body: readBody(await text(request)),
  };
}

function readBody(body: string): unknown {
  if (!body) return null;
  try {
    return JSON.parse(body);
  } catch {
    return body;
  }
}

/** The values of a list in a query, written as `a=1,2`, `a=1&a=2`, `a[]=1&a[]=2` or `a[0]=1&a[1]=2`. */
export function readList(value: ParsedQs[string]): string[] {
  if (value === undefined) return [];
  if (typeof value === 'string') return value.split(',').filter(Boolean);
  return Object.values(value).flatMap(readList);
}
