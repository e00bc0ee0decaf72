import { PixelRatio } from 'react-native';

/** Rounds a length up to whole pixels of the screen, so that its multiples have no rounding error. */
export const toWholePixels = (length: number) => Math.ceil(length * PixelRatio.get()) / PixelRatio.get();
