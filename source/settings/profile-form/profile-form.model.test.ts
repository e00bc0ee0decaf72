import { expect, it } from 'vitest';
import { testUser } from '../../../test-support/test-user';
import { i18n } from '../../core/languages/messages';
import {
  findProfileFault,
  getProfileBody,
  getProfileForm,
  getUnsavedEdits,
  isProfileChanged,
  tidyForm,
  type ProfileEdits,
  type StoredSizes,
} from './profile-form.model';

const nobody = testUser(7);
const olena = testUser(7, {
  name: 'Олена',
  surname: 'Коваленко',
  middleName: 'Іванівна',
  gender: 'female',
  phone: '+380501234567',
  phoneCode: '123456',
  birthday: '14.05.1990',
  cityLinkUnique: 'kiev',
  ownSizes: { clothesSize: 'M', shoesSize: '24.5', accessoriesSize: null },
});

it.each<[string, ProfileEdits, StoredSizes, string]>([
  ['the size from the account', {}, {}, 'M'],
  ['a size stored on the phone instead of the one in the account', {}, { clothesSize: 'L' }, 'L'],
  [
    'a size that the customer has just chosen instead of both stored ones',
    { clothesSize: 'S' },
    { clothesSize: 'L' },
    'S',
  ],
])('shows %s', (_what, edits, sizes, clothesSize) =>
  expect(getProfileForm(olena, sizes, edits).clothesSize).toBe(clothesSize),
);

it.each<[string, boolean, typeof olena, StoredSizes, ProfileEdits]>([
  ['an untouched form', false, olena, {}, {}],
  ['an untouched form for an empty account', false, nobody, {}, {}],
  ['a size that is stored only on the phone', false, nobody, { shoesSize: '25' }, {}],
  ['a size that differs between phone and account', true, olena, { shoesSize: '25' }, {}],
  [
    'a size that the customer has changed back to the one in the account',
    false,
    olena,
    { shoesSize: '25' },
    { shoesSize: '24.5' },
  ],
  ['a cleared name', true, olena, {}, { name: '' }],
  ['a name retyped without a change', false, olena, {}, { name: 'Олена' }],
  ['a gender other than the default', true, nobody, {}, { gender: 'female' }],
])('whether there is something to save with %s: %s', (_what, isChanged, user, sizes, edits) =>
  expect(isProfileChanged(user, sizes, edits)).toBe(isChanged),
);

const named = { surname: 'Коваленко', name: 'Олена', middleName: 'Іванівна' };
it.each<[ProfileEdits, boolean, string | undefined]>([
  [{}, true, 'Оберіть найближчий магазин'],
  [{}, false, 'Введіть прізвище'],
  [{ surname: ' ' }, false, 'В полі «Прізвище» має бути'],
  [{ surname: 'О’Ніл' }, false, 'В полі «Прізвище» має бути'],
  [{ surname: "О'Ніл-Кос" }, false, "Введіть ім'я"],
  [{ ...named, middleName: '' }, false, 'Введіть по батькові'],
  [{ ...named, name: 'Анна Марія ' }, false, "В полі «Ім'я» має бути"],
  [{ surname: 'Коваленко ', name: 'Олена ', middleName: 'Іванівна  ' }, false, undefined],
  [{ ...named, middleName: 'Іванівна2' }, false, 'В полі «По батькові» має бути'],
  [named, false, undefined],
  [{ ...named, cityLinkUnique: 'kiev' }, true, undefined],
])('finds the first mistake, if any, in %j', (edits, isCardForm, text) => {
  const fault = findProfileFault(tidyForm(getProfileForm(nobody, {}, edits)), isCardForm, i18n);
  if (text) expect(fault).toContain(text);
  else expect(fault).toBeUndefined();
});

it('saving the profile sends all of its fields, not only the changed ones', () => {
  const form = getProfileForm(olena, { shoesSize: '25' }, { name: 'Леся', birthday: '' });
  const notifications = { ...olena, smsNotifications: true };
  expect(getProfileBody(olena, form, notifications)).toEqual({
    ...olena,
    email: '',
    name: 'Леся',
    birthday: null,
    ownSizes: { clothesSize: 'M', shoesSize: '25', accessoriesSize: '' },
    smsNotifications: true,
    emailNotifications: false,
  });
  expect(getProfileBody(nobody, getProfileForm(nobody, {}, {}), null)).toMatchObject({
    gender: 'male',
    phone: '',
    phoneCode: '',
    cityLinkUnique: '',
    ownSizes: { clothesSize: '', shoesSize: '', accessoriesSize: '' },
  });
});

it('keeps a change that was made while the form was being saved', () => {
  const saved = getProfileForm(olena, {}, { name: 'Леся', surname: 'Бойко' });
  expect(getUnsavedEdits({ name: 'Лесь', surname: 'Бойко' }, saved)).toEqual({ name: 'Лесь' });
});
