import { expect, it } from 'vitest';
import { createScrollSignals } from './scroll-signals.model';

it.each([
  [249, 1010, { isFarDown: false, pileTrigger: false }],
  [249.9, 1010, { isFarDown: false, pileTrigger: true }],
  [250, 1010, { isFarDown: true, pileTrigger: true }],
  [1000, 1010, { isFarDown: true, pileTrigger: true }],
  [1050, 1010, { isFarDown: true, pileTrigger: false }],
  [2500, undefined, { isFarDown: true, pileTrigger: true }],
])('derives both signals from the offset %d, with pileArea = %s', (offset, pileArea, expected) => {
  const signals = createScrollSignals(pileArea);
  signals.follow(offset);
  expect(signals.getState()).toEqual(expected);
});

it('notifies listeners only if a signal changes', () => {
  const signals = createScrollSignals(1010);
  let changes = 0;
  signals.subscribe(() => changes++);
  [1, 120, 260, 270, 3000].forEach(signals.follow);
  expect(changes).toBe(1);
});
