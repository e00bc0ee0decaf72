import { PixelRatio } from 'react-native';

/** The next length that is a whole number of the screen's pixels, so that its multiples gather no error. */
export const toWholePixels = (length: number) => Math.ceil(length * PixelRatio.get()) / PixelRatio.get();
