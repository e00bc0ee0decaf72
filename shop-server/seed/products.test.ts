import { expect, it } from 'vitest';
import { createData } from '.';
import { productFullSchema } from '../../source/catalog-data/products/product.schema';
import { toWire } from '../texts';
import { createProducts } from './products.seed';

const data = createData(new Date());
const { products } = data;

it('fills the shop with 300 goods, the same each time', () => {
  expect(products).toHaveLength(300);
  expect(createProducts()).toEqual(products);
  for (const key of ['id', 'unique', 'articul'] as const)
    expect(new Set(products.map((product) => product[key])).size).toBe(300);
});

it('gives every product a complete record that fits its brand and its sizes grid', () => {
  for (const product of products) {
    expect(productFullSchema.safeParse(toWire(product, 'ru', 'http://shop')).error?.issues).toBeUndefined();
    const { unique, price, salePrice, sex, sizes } = product;
    expect(price).toBeGreaterThanOrEqual(150);
    expect(price).toBeLessThanOrEqual(12_000);
    expect(salePrice ?? 0, unique).toBeLessThan(price);

    const brand = data.brands.find(({ id }) => id === product.brandId)!;
    expect(brand.gender[sex as keyof typeof brand.gender], unique).toBe(true);
    const grid = data.sizesGrids.find(({ id }) => id === product.sizesGridId);
    expect(Object.keys(grid?.intersections ?? {}), unique).toEqual(expect.arrayContaining(Object.keys(sizes)));
  }
});

it('links the colours of a model to each other, in both directions', () => {
  const byId = new Map(products.map((product) => [product.id, product]));
  for (const { id, otherColors, colors, unique } of products) {
    expect(otherColors.length, unique).toBe(unique === 'one-colour' ? 0 : otherColors.length || 1);
    for (const other of otherColors) {
      expect(byId.get(other)!.otherColors).toContain(id);
      expect(byId.get(other)!.colors[0]).not.toBe(colors[0]);
    }
  }
});
