import { expect, it } from 'vitest';
import { getCollectionByGender } from './collection.model';

const sexes = ['male', 'female', 'child', 'unisex', ''];
const collection = Object.fromEntries(sexes.map((sex, index) => [9 - index, { id: 9 - index, sex }]));

it.each([
  ['unisex', ['', 'unisex', 'female', 'male']],
  ['male', ['unisex', 'male']],
  ['female', ['unisex', 'female']],
  ['child', ['child']],
  ['', []],
])('for the gender "%s", offers products of the genders %j, sorted by id', (sex, expected) => {
  expect(getCollectionByGender({ id: 1, sex }, collection).map((id) => collection[id]!.sex)).toEqual(expected);
});

it('never offers the shown product itself', () => {
  expect(getCollectionByGender({ id: 9, sex: 'male' }, collection)).toEqual([6]);
});
