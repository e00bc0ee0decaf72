import { expect, it } from 'vitest';
import { getImage } from './image-url';
import { findSmaller, rememberLoaded } from './loaded-pictures';

const size = (picture: string, side: number) => getImage(`/${picture}.jpg`, side, side);

it('finds the largest loaded size if it is smaller than the requested one', () => {
  for (const uri of [size('shoe', 400), size('shoe', 100), size('cap', 800), '/shoe.jpg']) rememberLoaded(uri);
  expect(findSmaller(size('shoe', 1200))).toBe(size('shoe', 400));
  expect(findSmaller(size('shoe', 400))).toBeNull();
  expect(findSmaller(size('bag', 400))).toBeNull();
});
