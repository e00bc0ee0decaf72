import { expect, it } from 'vitest';
import { getNameLine, getProfileTitle } from './profile-names.model';

it.each([
  [{ surname: 'Коваль', name: 'Олена', middleName: null }, 'Коваль Олена', 'Коваль Олена'],
  [{ surname: null, name: 'Олена', middleName: null }, 'Олена', 'Олена'],
  [{ surname: 'Коваль', name: '', middleName: null }, '', 'Коваль'],
  [{ surname: null, name: null, middleName: 'Іванівна' }, '', ''],
  [{ surname: '', name: null, middleName: null }, '', null],
  [null, '', null],
])('writes %j as "%s" at the top and %j in the line', (user, title, line) => {
  expect(getProfileTitle(user)).toBe(title);
  expect(getNameLine(user)).toBe(line);
});
