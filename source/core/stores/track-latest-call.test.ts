import { expect, it, vi } from 'vitest';
import { createStore } from 'zustand';
import { keepUnchanged, trackLatestCall } from './track-latest-call';

const shoes = { id: 1, colors: { 0: 'red' }, sizes: [{ name: '42', amount: 1 }] };
const copy = <Value>(value: Value): Value => JSON.parse(JSON.stringify(value));

it('after a reload, keeps the stored objects that have not changed, and replaces the others', () => {
  const held = [shoes, { ...shoes, id: 2 }];

  expect(keepUnchanged(held, copy(held))).toBe(held);

  const [first, second, third] = keepUnchanged(held, [
    ...copy(held.slice(0, 1)),
    { ...copy(shoes), id: 2, name: 'Кеди' },
    copy(shoes),
  ]);
  expect(first).toBe(held[0]);
  expect(second).toEqual({ ...shoes, id: 2, name: 'Кеди' });
  expect(second?.sizes).toBe(held[1]?.sizes);
  expect(third).toEqual(shoes);
});

it.each([
  ['a shorter list', [1, 2], [1]],
  ['a longer list', [1], [1, 2]],
  ['a missing field', { a: 1, b: 2 }, { a: 1 }],
  ['a new field that is undefined', { a: 1 }, { a: 1, b: undefined }],
  ['another sequence of keys', { red: 'Червоний', blue: 'Синій' }, { blue: 'Синій', red: 'Червоний' }],
  ['a list instead of a record', {}, []],
  ['null instead of a record', {}, null],
])('treats %s as a change', (_name, held, loaded) => {
  const kept = keepUnchanged(held, loaded);
  expect(kept).toEqual(loaded);
  expect(JSON.stringify(kept)).toBe(JSON.stringify(loaded));
});

it('stores only the answer to the latest call, but returns to each caller the answer to its own call', () => {
  const store = createStore(() => ({ shops: ['none'], brands: ['none'] }));
  const publishKyiv = trackLatestCall(store, 'shops');
  const publishBrands = trackLatestCall(store, 'brands');
  const publishLviv = trackLatestCall(store, 'shops');

  expect(publishLviv({ shops: ['lvov'] })).toEqual({ shops: ['lvov'] });
  expect(publishKyiv({ shops: ['kiev'] })).toEqual({ shops: ['kiev'] });
  publishBrands({ brands: ['Klyvar'] });
  expect(store.getState()).toEqual({ shops: ['lvov'], brands: ['Klyvar'] });
});

it('notifies no listeners if an answer equals the stored data', () => {
  const store = createStore(() => ({ shops: ['kiev'] }));
  const listener = vi.fn();
  store.subscribe(listener);

  trackLatestCall(store, 'shops')({ shops: ['kiev'] });
  expect(listener).not.toHaveBeenCalled();
});

it('returns the loaded object itself, not a copy, if its id is new', () => {
  const other = { id: 2, sizes: ['41'] };

  expect(keepUnchanged([{ id: 1, sizes: ['41'] }], [other])[0]).toBe(other);
});
