import { stringify } from 'qs';
import { ValidationError } from '../errors/errors';

type PathParameters = Record<string, string | number>;
type QueryValue = string | number | boolean | null | undefined;
export type Query = Record<string, QueryValue | readonly QueryValue[]>;

/** A path as it stands, or a template such as "/users/:userId/" with what fills it and a query. */
export type Endpoint = string | readonly [template: string, parameters?: PathParameters, query?: Query];

/** Half an emoji, as a cut link or push can end in, has no encoding: it becomes the sign for an unknown letter. */
export const toWellFormed = (text: string) => text.replace(/[\ud800-\udfff]/gu, '\ufffd');

// "." and ".." would lead to another call.
function encodeSegment(name: string, value: string | number | undefined) {
  const text = String(value ?? '');
  if (text === '.' || text === '..') throw new ValidationError(`No address can be made with this ${name}`);
  return encodeURIComponent(toWellFormed(text));
}

/** Lists are written as "ids[]=1&ids[]=2", whether or not the caller's key has the brackets. */
function writeQuery(query: Query) {
  const entries = Object.entries(query).map(([key, value]) => [
    Array.isArray(value) ? key.replace(/\[\]$/, '') : key,
    value,
  ]);
  return stringify(Object.fromEntries(entries), { arrayFormat: 'brackets', skipNulls: true, addQueryPrefix: true });
}

/** `route` is the template, or the path itself where there is none. */
export function buildPath(endpoint: Endpoint): { path: string; route: string } {
  if (typeof endpoint === 'string') return { path: endpoint, route: endpoint };
  const [template, parameters = {}, query = {}] = endpoint;
  const path = template.replace(/:(\w+)/g, (_, name: string) => encodeSegment(name, parameters[name]));
  return { path: path + writeQuery(query), route: template };
}

/** An address for errors and the log: what was asked for, not with what. */
export const hideQueryValues = (endpoint: string) => endpoint.replace(/=[^&]*/g, '');
