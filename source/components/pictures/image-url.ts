import { PixelRatio } from 'react-native';

const SIZEABLE = /(?<=.)\.(?:jpg|jpeg|png)$/;
/** Widths are asked for in steps, so that phones of all sizes share a few pictures in the server's cache. */
const WIDTH_STEP = 100;

/** The address under which the server gives the picture in this many pixels. A size already in it is not noticed. */
export function getImage(url: string, width = 50, height = 50, isCropped = false) {
  const size = (100_000_000 + width * 10_000 + height).toString(16);
  return url.replace(SIZEABLE, `-${size}${isCropped ? '-c' : ''}$&`);
}

/** The address of the whole picture, whatever the size that `getImage` has put into it. */
export const removeSize = (url: string) => url.replace(/-[0-9a-f]{7}(?=\.(?:jpg|jpeg|png)$)/, '');

/** No eye sees more than two pixels to the point in a photo. */
export const getCurrentPixelRatio = () => Math.min(PixelRatio.get(), 2);

export const getRealImageWidth = (width: number) =>
  Math.ceil((width * getCurrentPixelRatio()) / WIDTH_STEP) * WIDTH_STEP;

/** The address of a picture for a box of so many points on this phone. */
export function getImageMobile(url: string | null | undefined, width: number, height: number, isCropped = false) {
  const realWidth = getRealImageWidth(width);
  return getImage(url ?? '', realWidth, Math.floor((height * realWidth) / width), isCropped);
}
