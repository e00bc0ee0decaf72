import { expect, it } from 'vitest';
import { dynamicActivateLanguage, i18n } from '../languages/messages';
import { User } from './user.model';

it.each([
  ['ua', 'Кросівки для бігу', 'Чоловічі', 'Жіночі', 'Дитячі'],
  ['ua', 'Футболка-поло', 'Чоловіча', 'Жіноча', 'Дитяча'],
  ['ua', 'Взуття', 'Чоловіче', 'Жіноче', 'Дитяче'],
  ['ua', 'Плаття', 'Чоловіче', 'Жіночі', 'Дитячі'],
  ['ua', 'Шорти і футболка', 'Чоловічі', 'Жіночі', 'Дитячі'],
  ['ua', 'Чохлів', 'Чоловічих', 'Жіночих', 'Дитячих'],
  ['ua', 'Шкарпеток', 'Чоловічий', 'Жіночий', 'Дитячий'],
  ['ua', 'Рюкзак Storm 20L', 'Чоловічий', 'Жіночий', 'Дитячий'],
  ['ua', 'РЮКЗАК', '', '', ''],
  ['ua', 'Storm', '', '', ''],
  ['ua', '', '', '', ''],
  ['ru', 'Шорты и футболка', 'Мужские', 'Женские', 'Детские'],
  ['ru', 'Куртка', 'Мужская', 'Женская', 'Детская'],
  ['ru', 'Рукавица', 'Мужские', 'Женские', 'Детская'],
  ['ru', 'Обувь', 'Мужская', 'Женская', 'Детская'],
  ['ru', 'Носков', 'Мужских', 'Женских', 'Детских'],
  ['ru', 'Пальто', 'Мужское', 'Женское', 'Детское'],
] as const)('the gender adjective agrees with the product name (%s: "%s")', (language, name, male, female, child) => {
  const words = ['male', 'female', 'child'].map((gender) => User.getDeclinatedGender(language, name, gender));
  expect(words).toEqual([male, female, child]);
});

it('uses the Russian accusative if a gender adjective has one, and no adjective for "unisex" or "all"', () => {
  expect(User.getDeclinatedGender('ru', 'Обувь', 'female', true)).toBe('Женскую');
  expect(User.getDeclinatedGender('ru', 'Обувь и шорты', 'female', true)).toBe('Женские');
  for (const gender of ['unisex', 'all', 'genders-all', 'constructor', null]) {
    expect(User.getDeclinatedGender('ua', 'Взуття', gender)).toBe('');
  }
});

it('decides whether a section or product suits a gender', () => {
  const flags = { male: false, female: false, child: false, unisex: false };

  expect(User.isFitToGenderSection('female', { ...flags, unisex: true })).toBe(true);
  expect(User.isFitToGenderSection('child', { ...flags, unisex: true })).toBe(false);
  expect(User.isFitToGenderSection('female', { ...flags, child: true })).toBe(false);
  expect(User.isFitToGenderSection('female', { ...flags, child: true }, true)).toBe(true);
  // For a section, the key for everybody is "all"; elsewhere it is "genders-all".
  expect(User.isFitToGenderSection('all', flags)).toBe(true);
  expect(User.isFitToGenderSection('genders-all', { ...flags, male: true })).toBe(false);
  expect(User.isFitToGender('genders-all', flags)).toBe(true);
  expect(User.isFitToGender('all', flags)).toBe(false);
  expect(User.isFitToGender('male', 'unisex')).toBe(true);
  expect(User.isFitToGender('male', { ...flags, all: true })).toBe(true);
  expect(User.isFitToGender('male', null)).toBe(false);
});

it('names the genders in the language of the app', () => {
  expect(User.getGenderNameExceptAll('child', i18n)).toBe('Дітям');
  expect(User.getGenderNameExceptAll('genders-all', i18n)).toBe('');
  dynamicActivateLanguage('ru', i18n);
  expect(User.getGenderWhoseNames(i18n).unisex).toBe('Мужские');
  dynamicActivateLanguage('uk', i18n);
});

it('converts a birthday to and from "dd.mm.yyyy"', () => {
  expect(User.composeUserBirthday({ day: 5, month: '3', year: 1990 })).toBe('05.03.1990');
  expect(User.composeUserBirthday({ day: 5, month: '', year: 1990 })).toBeNull();
  expect(User.parseUserBirthday('05.03.1990')).toEqual({ day: '05', month: '03', year: '1990' });
  expect(User.parseUserBirthday('1990')).toEqual({ day: '1990', month: '', year: '' });
});

it('fills only the empty fields of a profile, unless told to replace a field', () => {
  const profile = { name: 'Олена', surname: '', phone: null as string | null };
  const order = { name: 'Ганна', surname: 'Шевчук', phone: null };

  expect(User.checkIsUpdateMissingUserData(profile, order)).toBe(true);
  expect(User.checkIsUpdateMissingUserData(profile, order, ['name'])).toBe(false);
  expect(User.updateMissingUserData(profile, order)).toEqual({ name: 'Олена', surname: 'Шевчук', phone: null });
  expect(User.updateUserData(profile, order, ['name'])).toEqual({ name: 'Ганна', surname: '', phone: null });
});
