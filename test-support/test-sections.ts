import type { Audiences, Section } from '../source/catalog-data/sections/section.schema';

const everybody: Audiences = { male: true, female: true, child: true, unisex: true };

const section = (id: number, unique: string, parentId: number, [left, right]: [number, number], name: string) =>
  ({
    id,
    unique,
    parentId,
    left,
    right,
    level: parentId === 1 ? 1 : 2,
    name,
    plural: '',
    gender: everybody,
  }) as Section;

const all: Section[] = [
  section(10, 'obuv', 1, [2, 9], 'Взуття'),
  { ...section(11, 'krosivki', 10, [3, 4], 'Кросівка'), plural: 'Кросівки' },
  section(12, 'sandali', 10, [5, 6], 'Сандалі'),
  section(13, 'cherevyky', 10, [7, 8], 'Черевики'),
  section(20, 'Two', 1, [10, 13], 'Одяг'),
  section(21, 'kurtky', 20, [11, 12], 'Куртки'),
];

export const sections = Object.fromEntries(all.map((each) => [each.id, each]));
export const sectionsList = all.map(({ id }) => id);
