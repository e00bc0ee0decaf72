import { expect, it } from 'vitest';
import { productFullSchema, productSchema } from './product.schema';

it.each([productSchema, productFullSchema])('returns one empty image URL for a product without images', ({ shape }) => {
  expect(shape.images.parse([])).toEqual(['']);
  expect(shape.images.parse(['a.jpg', 'b.jpg'])).toEqual(['a.jpg', 'b.jpg']);
});
