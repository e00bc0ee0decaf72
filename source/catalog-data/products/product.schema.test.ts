import { expect, it } from 'vitest';
import { productFullSchema, productSchema } from './product.schema';

it.each([productSchema, productFullSchema])('gives a product without pictures one empty address', ({ shape }) => {
  expect(shape.images.parse([])).toEqual(['']);
  expect(shape.images.parse(['a.jpg', 'b.jpg'])).toEqual(['a.jpg', 'b.jpg']);
});
