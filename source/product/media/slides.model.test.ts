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
  ['the 360° view first and the overview video last', all, ['360', 'a', 'b', 'c', 'review', 'overview']],
  [
    'the overview video second if there is no 360° view',
    { ...all, imagesUpload360: null },
    ['a', 'overview', 'b', 'c', 'review'],
  ],
  ['no 360° view if it has no frames', { ...all, imagesUpload360: [] }, ['a', 'overview', 'b', 'c', 'review']],
  ['the overview video after a single picture', { images: ['a'], videoUpload360: 'overview' }, ['a', 'overview']],
  ['the overview video alone if there are no pictures', { images: [], videoUpload360: 'overview' }, ['overview']],
  ['no videos whose URL is empty', { videoUpload360: '', videoReview: '' }, ['a', 'b', 'c']],
  ['nothing for a product without pictures and videos', { images: [] }, []],
])('shows %s', (_, fields, order) => {
  expect(getOrder(fields)).toEqual(order);
});

it.each([
  { picture: undefined, place: 0 },
  { picture: 0, place: 1 },
  { picture: 2, place: 3 },
  { picture: 3, place: 0 },
])('with a 360° view, opens slide $place for picture $picture', ({ picture, place }) => {
  expect(findPicture(initSlider(media(all)), picture)).toBe(place);
});

it('finds the same picture again after a video has been inserted before it', () => {
  const [before, after] = [initSlider(media({})), initSlider(media({ videoUpload360: 'overview' }))];
  expect([0, 1, 2].map((place) => findAgain(after, before[place]))).toEqual([0, 2, 3]);
});
