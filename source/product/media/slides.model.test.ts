import { expect, it } from 'vitest';
import { findAgain, findPicture, initSlider, type ProductMedia } from './slides.model';

const media = (fields: Partial<ProductMedia>): ProductMedia => ({
  images: ['a', 'b', 'c'],
  imagesUpload360: null,
  videoUpload360: null,
  videoReview: null,
  ...fields,
});
const all = { imagesUpload360: ['1', '2'], videoUpload360: 'overview', videoReview: 'review' };
const getOrder = (fields: Partial<ProductMedia>) =>
  initSlider(media(fields)).map((slide) => ('url' in slide ? slide.url : slide.type));

it.each<[string, Partial<ProductMedia>, string[]]>([
  ['pictures alone', {}, ['a', 'b', 'c']],
  ['a 360 view before and an overview after all else', all, ['360', 'a', 'b', 'c', 'review', 'overview']],
  ['without a 360 view the overview second', { ...all, imagesUpload360: null }, ['a', 'overview', 'b', 'c', 'review']],
  ['a list without frames as no 360 view', { ...all, imagesUpload360: [] }, ['a', 'overview', 'b', 'c', 'review']],
  ['an overview after a lone picture', { images: ['a'], videoUpload360: 'overview' }, ['a', 'overview']],
  ['an overview without pictures', { images: [], videoUpload360: 'overview' }, ['overview']],
  ['no film where its address is empty', { videoUpload360: '', videoReview: '' }, ['a', 'b', 'c']],
  ['nothing', { images: [] }, []],
])('shows %s', (_, fields, order) => {
  expect(getOrder(fields)).toEqual(order);
});

it.each([
  { picture: undefined, place: 0 },
  { picture: 0, place: 1 },
  { picture: 2, place: 3 },
  { picture: 3, place: 0 },
])('opens at picture $picture of a product with a 360 view as slide $place', ({ picture, place }) => {
  expect(findPicture(initSlider(media(all)), picture)).toBe(place);
});

it('stays at the picture in view when a film comes in before it', () => {
  const [before, after] = [initSlider(media({})), initSlider(media({ videoUpload360: 'overview' }))];
  expect([0, 1, 2].map((place) => findAgain(after, before[place]))).toEqual([0, 2, 3]);
});
