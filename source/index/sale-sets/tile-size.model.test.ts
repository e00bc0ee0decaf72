import { Dimensions } from 'react-native';
import { expect, it, vi } from 'vitest';

it('scales each kind of tile to fit a window 360 points wide, and keeps its original proportions', async () => {
  vi.spyOn(Dimensions, 'get').mockReturnValue({ width: 360, height: 800, scale: 2, fontScale: 1 });
  const { TILE_SIZES } = await import('./tile-size.model');

  expect(TILE_SIZES).toEqual({
    '1568-1000': { width: 340, height: expect.closeTo(216.84) },
    '752-1000': { width: 162, height: expect.closeTo(215.43) },
    '752-468': { width: 162, height: expect.closeTo(100.82) },
  });
});
