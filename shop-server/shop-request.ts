import type { IncomingHttpHeaders, IncomingMessage } from 'node:http';
import { text } from 'node:stream/consumers';
import { parse, type ParsedQs } from 'qs';

export type ShopRequest = {
  method: string;
  /** Path and query as they came. */
  url: string;
  /** Without `/api`, which `isApi` tells. */
  path: string;
  isApi: boolean;
  /** The address by which the shop was reached, without a slash at the end. */
  site: string;
  query: ParsedQs;
  headers: IncomingHttpHeaders;
  /** JSON where it is some, else the text as it came; null without a body. */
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

/** The texts of a list in a query, whichever of the usual ways it was written in. */
export function readList(value: ParsedQs[string]): string[] {
  if (value === undefined) return [];
  if (typeof value === 'string') return value.split(',').filter(Boolean);
  return Object.values(value).flatMap(readList);
}
