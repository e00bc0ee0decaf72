import { PixelRatio } from 'react-native';

const SIZEABLE = /(?<=.)\.(?:jpg|jpeg|png)$/;
/** Requested widths are multiples of this, so that phones of all sizes share a few pictures in the server's cache. */
const WIDTH_STEP = 100;

/**
 * Returns the URL at which the server provides the picture in this size, in pixels. Doesn't notice if the URL already
 * contains a size.
 */
export function getImage(url: string, width = 50, height = 50, isCropped = false) {
  const size = (100_000_000 + width * 10_000 + height).toString(16);
  return url.replace(SIZEABLE, `-${size}${isCropped ? '-c' : ''}$&`);
}

/** Returns the URL without the size that `getImage` has inserted. The URL of a cropped picture stays unchanged. */
export const removeSize = (url: string) => url.replace(/-[0-9a-f]{7}(?=\.(?:jpg|jpeg|png)$)/, '');

/** Capped at 2: beyond that, photos look no sharper. */
export const getCurrentPixelRatio = () => Math.min(PixelRatio.get(), 2);

export const getRealImageWidth = (width: number) =>
  Math.ceil((width * getCurrentPixelRatio()) / WIDTH_STEP) * WIDTH_STEP;

/** Returns the URL of a picture for a box of this size, in points, on this phone. */
export function getImageMobile(url: string | null | undefined, width: number, height: number, isCropped = false) {
  const realWidth = getRealImageWidth(width);
  return getImage(url ?? '', realWidth, Math.floor((height * realWidth) / width), isCropped);
}
