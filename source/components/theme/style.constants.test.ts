import { Dimensions } from 'react-native';
import { expect, it, vi } from 'vitest';
import { convertHexToRgba } from './style.constants';

/** Loads the tokens as a phone with this window width does at the start of the app. */
function loadAt(width: number) {
  vi.resetModules();
  vi.spyOn(Dimensions, 'get').mockReturnValue({ width, height: 800, scale: 2, fontScale: 1 });
  return import('./style.constants');
}

it.each([
  [414, { largeFont: 22, defaultFont: 15, miniFont: 8 }, { large: 32, default: 22 }, 63],
  [411, { largeFont: 21, defaultFont: 14, miniFont: 7 }, { large: 31, default: 21 }, 63],
  [360, { largeFont: 20, defaultFont: 14, miniFont: 7 }, { large: 29, default: 21 }, 55],
])('scales font sizes half as much as other sizes in a window %i wide', async (width, font, lineHeight, size) => {
  const tokens = await loadAt(width);
  expect(tokens).toMatchObject({ font, lineHeight });
  expect(tokens.adaptiveSize(63)).toBe(size);
});

it.each([
  [359, [0, 32, 2]],
  [360, [32, 32, 2]],
  [375, [36, 36, 2]],
  [414, [40, 40, 4]],
])(
  'for a window %i wide, returns the value of its width class, or else of the next wider class',
  async (width, values) => {
    const { getDeviceValue } = await loadAt(width);
    expect([getDeviceValue(40, 36, 32, 0), getDeviceValue(40, 36, 32), getDeviceValue(4, 2)]).toEqual(values);
  },
);

it.each([
  ['#FF4B4C', undefined, 'rgba(255, 75, 76, 1)'],
  ['#FF4B4C1A', 0.1, 'rgba(255, 75, 76, 0.1)'],
  ['#FF', 0, 'rgba(255, 0, 0, 0)'],
  ['', 0.5, 'rgba(0, 0, 0, 0.5)'],
])('converts "%s" with opacity %s to %s', (hex, opacity, rgba) => {
  expect(convertHexToRgba(hex, opacity)).toBe(rgba);
});
