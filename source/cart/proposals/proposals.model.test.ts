import { expect, it } from 'vitest';
import { getSectionListParams } from './proposals.model';

const shoes = { unique: 'krosivki', name: 'Кросівки', plural: '' };
const jackets = { unique: 'kurtky', name: 'Куртка', plural: 'Куртки' };

it.each([
  [jackets, 'female', 'Куртки', ['female']],
  [jackets, 'unisex', 'Куртки', 'genders-all'],
  [shoes, '', 'Кросівки', ['male']],
])('returns the list parameters for the section %o and the gender "%s"', (section, sex, headerTitle, genders) => {
  expect(getSectionListParams(section, { sex })).toEqual({
    headerTitle,
    filterParams: { sections: [section.unique], genders },
  });
});
