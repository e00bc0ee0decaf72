import { BitArray, Code128Reader } from '@zxing/library';
import { expect, it } from 'vitest';
import { layOutBars, type Bars } from './bars.model';

/** Decodes the bars as a scanner does, with a different library from the one that encodes them. */
function scan({ width, bars }: Bars) {
  const row = new BitArray(width);
  for (const bar of bars) for (let i = 0; i < bar.width; i++) row.set(bar.start + i);
  return new Code128Reader().decodeRow(0, row).getText();
}

it.each(['7', '41', '4820000123456', '48200001234567', 'AB-12345c', 'Zelvora 2026/12', '12a34~!"5678901'])(
  'encodes "%s" so that a scanner can read it',
  (text) => {
    // The available pixels on phones 360 points wide, with 2, 2.625 and 3 pixels per point.
    for (const room of [512, 672, 768]) expect(scan(layOutBars(text, room)!)).toBe(text);
  },
);

it('makes barcode modules as wide as possible in whole pixels, with ten free modules on each side', () => {
  // Thirteen digits take 123 modules.
  const { width, bars } = layOutBars('4820000123456', 672)!;
  expect(width).toBe(143 * 4);
  expect(bars[0]).toEqual({ start: 10 * 4, width: 2 * 4 });
  const last = bars.at(-1)!;
  expect(last.start + last.width).toBe(133 * 4);
  expect(bars.flatMap((bar) => [bar.start % 4, bar.width % 4]).filter(Boolean)).toEqual([]);
});

it.each(['', 'картка', 'È1', '99a\n', '48\u00a020', 'A'.repeat(60)])('creates no barcode for %j', (text) => {
  expect(layOutBars(text, 672)).toBeNull();
});
