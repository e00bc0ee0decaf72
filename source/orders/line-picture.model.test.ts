import { expect, it } from 'vitest';
import { getImageMobile } from '../components/pictures/image-url';
import { getCheckedProductCropImageUrl } from './line-picture.model';

it("adds a size to a picture's URL, unless the URL already has one", () => {
  const sized = '/shoe-5fd8252.jpg';
  expect(getCheckedProductCropImageUrl(sized, 95)).toBe(sized);
  expect(getCheckedProductCropImageUrl('/shoe-41.jpg', 95)).toBe(getImageMobile('/shoe-41.jpg', 95, 95));
  expect(getCheckedProductCropImageUrl('/shoe.png')).toBe(getImageMobile('/shoe.png', 175, 175));
});
