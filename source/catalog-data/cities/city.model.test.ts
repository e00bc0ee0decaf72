import { expect, it } from 'vitest';
import { searchPosts } from './city.model';

const posts = ['Поштомат №1203', 'Відділення №12', '', 'Відділення №3'].map((label) => ({ label }));

it.each([
  ['12', ['Поштомат №1203', 'Відділення №12']],
  ['відділення', ['Відділення №12', 'Відділення №3']],
  [' 12 ', ['Поштомат №1203', 'Відділення №12']],
  ['3', ['Відділення №3', 'Поштомат №1203']],
  ['', ['Поштомат №1203', 'Відділення №12', 'Відділення №3']],
])('finds post offices by "%s"', (query, labels) => {
  expect(searchPosts(posts, query).map(({ label }) => label)).toEqual(labels);
});
