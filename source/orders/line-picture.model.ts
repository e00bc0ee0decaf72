import { getImageMobile } from '../components/pictures/image-url';

const SIZED = /-[\da-z]{7}\.(?:jpg|jpeg|png)$/;

/**
 * Returns the URL of an order line's picture for a box of this size in points. A URL that already has a size stays as
 * it is.
 */
export const getCheckedProductCropImageUrl = (address: string, width = 175, height = width) =>
  SIZED.test(address) ? address : getImageMobile(address, width, height);
