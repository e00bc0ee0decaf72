import { expect, it } from 'vitest';
import {
  AbortError,
  ApiError,
  deseriallizeError,
  FatalError,
  isAborted,
  NetworkError,
  PropertyError,
  UnknownError,
  unknownToError,
  ValidationError,
} from './errors';

it.each([
  [new PropertyError('no such field', { code: 1 }), 'no such field'],
  [new TypeError('x is not a function'), 'x is not a function'],
  ['a text', 'a text'],
  [7, 'unknown Error - 7'],
  [{ id: 1, name: 'Олена' }, 'unknown Error - {"id":1,"name":"***"}'],
  [{ tooBig: 1n }, 'unknown Error - [no JSON]'],
])('turns %s into an UnknownError', (value, message) => {
  const error = unknownToError(value);
  expect(error).toBeInstanceOf(UnknownError);
  expect(error).toMatchObject({ name: 'UnknownError', message });
  expect(error.payload.code).toBeUndefined();
});

it('returns an error of a known class, such as ApiError, unchanged', () => {
  const error = new ApiError('out of order', { code: 500 });
  expect(unknownToError(error)).toBe(error);
});

it('keeps the stack trace of the wrapped error, with the name of the new error in the first line', () => {
  const cause = new Error('cut');
  const [head, ...places] = new NetworkError(cause).stack!.split('\n');
  expect(head).toBe('NetworkError: cut');
  expect(places).toEqual(cause.stack!.split('\n').slice(1));
});

it('an error that callers pass on still names the operation that failed', () => {
  const error = new ValidationError('refused').setScope('CartProvider [saveUserCart.method]', { lines: 2 });
  error.addScope('loadMethod [app.provider]').addScope('BUG');
  expect(error.payload).toMatchObject({
    scope: 'BUG',
    scopeData: { operation: 'CartProvider [saveUserCart.method]', lines: 2 },
  });
});

it('recognises an aborted call even if its error has been wrapped', () => {
  const browsers = new DOMException('The user aborted a request.', 'AbortError');
  for (const error of [browsers, new AbortError('left')]) {
    expect(isAborted(unknownToError(error).setScope('getTopProducts', {}))).toBe(true);
  }
  expect(isAborted(unknownToError('AbortError'))).toBe(false);
});

it('restores an error from its JSON, and returns a FatalError for an unknown class', () => {
  const error = new NetworkError('cut', { code: 5000 });
  expect(deseriallizeError(error.toJSON())).toStrictEqual(error);

  const stranger = { name: 'PropertyError', message: 'no such field', payload: {} };
  expect(deseriallizeError(stranger)).toMatchObject({ name: 'FatalError', payload: stranger });
  expect(deseriallizeError('7')).toBeInstanceOf(FatalError);
  expect(deseriallizeError('{}')).toStrictEqual(new Error('Error deserialization failed'));
});
