import { device } from '../../platform/device/device';
import { appConfig } from '../config';
import {
  AbortError,
  ApiError,
  isAborted,
  isExtendedError,
  NetworkError,
  PermissionError,
  ValidationError,
} from '../errors/errors';
import { languages, type Language } from '../languages/locales.constants';
import { SessionProvider } from '../session/session';
import type { Envelope } from '../session/session.schema';
import { removeAsyncStorageData, SKIPPED_STORAGE_VERSION } from '../storage/storage';
import { hideQueryValues } from './address';

export const NETWORK_ERROR_CODE = 5000;

export type RequestInit = {
  /** "GET" when absent. */
  method?: 'GET' | 'POST' | 'PUT' | 'DELETE';
  /** Sent as JSON. */
  body?: unknown;
};
export type RequestHeaders = Record<string, string>;
export type Answer = readonly [envelope: Envelope<unknown>, headers: Headers];

export const mobileHeaders = { Mobile: 'true', Version: device.appVersion, os: device.os };

const connectionFailures = [
  'network error',
  'Failed to fetch',
  'NetworkError when attempting to fetch resource.',
  'The Internet connection appears to be offline.',
  'Load failed',
  'Network request failed',
  'fetch failed',
  'terminated',
];

/** The engines have nothing better to tell it by than their texts. */
function isConnectionFailure(error: unknown) {
  if (!(error instanceof Error)) return false;
  // The phone's fetch puts the system's own text behind this.
  if (error.message.startsWith('fetch failed: ')) return true;
  if (!(error instanceof TypeError) || !connectionFailures.includes(error.message)) return false;
  return error.message !== 'Load failed' || !error.stack;
}

const toError = (thrown: unknown) => (thrown instanceof Error ? thrown : new Error(String(thrown)));

function createNetworkError(thrown: unknown, route: string) {
  const error = toError(thrown);
  const details = { kind: error.name, message: error.message };
  return new NetworkError(error, { code: NETWORK_ERROR_CODE, data: { url: route, details } });
}

/** Once an answer has begun, only the line can end it early; the phone tells that in its system's own words. */
async function readBody(response: Response, route: string) {
  try {
    return await response.text();
  } catch (error) {
    throw createNetworkError(error, route);
  }
}

/** Throws what the server refused. */
function checkAccepted({ code, status, data }: Envelope<unknown>, route: string, httpStatus: number, token?: string) {
  // The server asks for a newer app, so an update that was put off is offered again.
  if (code === 426) void removeAsyncStorageData(SKIPPED_STORAGE_VERSION);
  if (code === 401) {
    if (token && SessionProvider.isSignedOut(token))
      throw new AbortError(`${route} was asked by a session that is over`);
    if (token) SessionProvider.refuseToken(token);
    // The mapper replaces the text, so the log learns from `data` what was refused.
    throw new PermissionError(`Access denied [${code}] to ${route}`, { data: { code, url: route } });
  }
  if (status !== 'ok') {
    throw new ValidationError(`${code} ${route}`, {
      code,
      statusCode: httpStatus,
      data: typeof data === 'object' ? JSON.stringify(data) : data,
    });
  }
}

/**
 * Sends one request to the chain's server and gives its accepted answer. Errors name the path by its `template`, if
 * there is one: the path itself may hold a customer's phone.
 */
export async function apiRequest(
  path: string,
  language: Language,
  { method = 'GET', body }: RequestInit = {},
  headers: RequestHeaders = {},
  signal?: AbortSignal,
  template = path,
): Promise<Answer> {
  const route = hideQueryValues(template);
  const query = `language=${language}&version=${encodeURIComponent(device.appVersion)}`;
  try {
    const response = await fetch(`${appConfig.api}${path}${path.includes('?') ? '&' : '?'}${query}`, {
      method,
      mode: 'cors',
      credentials: 'omit',
      signal,
      headers: {
        Accept: 'application/json',
        'Content-Type': 'application/json',
        'Accept-Language': languages[language],
        'Content-Language': language,
        ...headers,
        ...mobileHeaders,
      },
      ...(body !== undefined && method !== 'GET' && { body: JSON.stringify(body) }),
    });
    const type = response.headers.get('content-type');
    if (type !== 'application/json') {
      throw new ValidationError(`Json parsing error - code: ${response.status}, content-type: ${type}`, {
        code: response.status,
        data: { url: route, method },
      });
    }
    const envelope = parse(await readBody(response, route), route);
    checkAccepted(envelope, route, response.status, headers.Authorization?.replace(/^Token /, ''));
    return [envelope, response.headers];
  } catch (error) {
    if (signal?.aborted || isAborted(error)) throw new AbortError(`${method} ${route} was aborted`);
    if (isExtendedError(error)) throw error;
    if (isConnectionFailure(error)) throw createNetworkError(error, route);
    throw new ApiError(toError(error), { code: 500, data: { url: route } });
  }
}

function parse(text: string, route: string): Envelope<unknown> {
  try {
    return JSON.parse(text);
  } catch {
    // The engine's own message quotes the answer.
    throw new ApiError('The answer is not JSON', { code: 500, data: { url: route } });
  }
}
