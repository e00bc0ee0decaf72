import { expect, it } from 'vitest';
import { createScrollSignals } from './scroll-signals';

it.each([
  [249, true, { isFarDown: false, pileTrigger: false }],
  [249.9, true, { isFarDown: false, pileTrigger: true }],
  [250, true, { isFarDown: true, pileTrigger: true }],
  [1000, true, { isFarDown: true, pileTrigger: true }],
  [1050, true, { isFarDown: true, pileTrigger: false }],
  [2500, false, { isFarDown: true, pileTrigger: true }],
  [2550, false, { isFarDown: true, pileTrigger: false }],
])('at the offset %d (two columns: %s)', (offset, isTwoColumns, expected) => {
  const signals = createScrollSignals(isTwoColumns);
  signals.follow(offset);
  expect(signals.getState()).toEqual(expected);
});

it('tells nobody of scrolling that changes nothing', () => {
  const signals = createScrollSignals(true);
  let changes = 0;
  signals.subscribe(() => changes++);
  [1, 120, 260, 270, 3000].forEach(signals.follow);
  expect(changes).toBe(1);
});
