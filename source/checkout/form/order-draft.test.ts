import { expect, it } from 'vitest';
import { dropDoublePrefix } from './order-draft';

it.each(['+380931112233', '380931112233', '0931112233', '931112233'])('takes %s behind the prefix', (typed) => {
  expect(dropDoublePrefix(`+380${typed}`)).toBe('+380931112233');
});

it.each(['+380', '+38093', '+3800931', '+48601234567'])('leaves %s as it is', (typed) => {
  expect(dropDoublePrefix(typed)).toBe(typed);
});
