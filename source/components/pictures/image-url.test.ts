import { PixelRatio } from 'react-native';
import { expect, it, vi } from 'vitest';
import { getImage, getImageMobile } from './image-url';

it.each<[Parameters<typeof getImage>, string]>([
  [['/a.jpg'], '/a-5fd8252.jpg'],
  [['/a.png/b.jpeg', 800, 800], '/a.png/b-66ff620.jpeg'],
  [['/a.png', 400, 400, true], '/a-632eb90-c.png'],
  [['/a.JPG'], '/a.JPG'],
  [['/a.webp'], '/a.webp'],
  [['/a.jpg?v=2'], '/a.jpg?v=2'],
  [['.jpg'], '.jpg'],
])('turns %j into %s', (given, url) => {
  expect(getImage(...given)).toBe(url);
});

it.each([
  { ratio: 3, box: [175, 175], pixels: [400, 400] },
  { ratio: 1.5, box: [175, 175], pixels: [300, 300] },
  { ratio: 2, box: [175, 233], pixels: [400, 532] },
  { ratio: 2.75, box: [393, 393], pixels: [800, 800] },
  { ratio: 2, box: [50, 50], pixels: [100, 100] },
])('requests $pixels pixels for a box of $box points at pixel ratio $ratio', ({ ratio, box, pixels }) => {
  vi.spyOn(PixelRatio, 'get').mockReturnValue(ratio);
  expect(getImageMobile('/a.jpg', box[0]!, box[1]!)).toBe(getImage('/a.jpg', pixels[0], pixels[1]));
});

it('returns an empty string if the URL is missing', () => {
  expect(getImageMobile(undefined, 50, 50)).toBe('');
});
