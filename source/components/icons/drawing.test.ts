import { expect, it } from 'vitest';
import { boxed, measure } from './drawing';

it.each([
  [200, undefined, { width: 200, height: 50 }],
  [undefined, 5, { width: 20, height: 5 }],
  [30, 30, { width: 30, height: 30 }],
  [undefined, undefined, { width: 96, height: 24 }],
])('a 40 by 10 drawing with width %s and height %s gets the size %j', (width, height, size) => {
  expect(measure(boxed(40, 10), width, height)).toMatchObject(size);
});
