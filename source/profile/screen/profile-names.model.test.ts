import { expect, it } from 'vitest';
import { getNameLine, getProfileTitle } from './profile-names.model';

it.each([
  [{ surname: 'Коваль', name: 'Олена', middleName: null }, 'Коваль Олена', 'Коваль Олена'],
  [{ surname: null, name: 'Олена', middleName: null }, 'Олена', 'Олена'],
  [{ surname: 'Коваль', name: '', middleName: null }, '', 'Коваль'],
  [{ surname: null, name: null, middleName: 'Іванівна' }, '', ''],
  [{ surname: '', name: null, middleName: null }, '', null],
  [null, '', null],
])('for %j, the title is "%s" and the name in the row below is %j', (user, title, line) => {
  expect(getProfileTitle(user)).toBe(title);
  expect(getNameLine(user)).toBe(line);
});
