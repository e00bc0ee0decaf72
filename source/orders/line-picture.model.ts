import { getImageMobile } from '../components/pictures/image-url';

const SIZED = /-[\da-z]{7}\.(?:jpg|jpeg|png)$/;

/** The picture of an order's line for a box of so many points; an address that names a size already stays as it is. */
export const getCheckedProductCropImageUrl = (address: string, width = 175, height = width) =>
  SIZED.test(address) ? address : getImageMobile(address, width, height);
