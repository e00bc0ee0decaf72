import { afterEach, expect, it, vi } from 'vitest';
import { logger } from '../../core/errors/logger';
import { records } from '../../platform/page/phone-records';
import { marketing } from '../../platform/push/marketing';
import { NotificationServiceModel } from './notification-service.model';

const nobody = { phone: null, email: '', name: null, surname: null, gender: null, birthday: null };
const born = (value: string) => ({ key: 'ЛИЧНЫЕ_ДАННЫЕ.ДЕНЬ_РОЖДЕНИЯ', value });
const gender = (value: string) => ({ key: 'ЛИЧНЫЕ_ДАННЫЕ.ПОЛ', value });

afterEach(() => void vi.restoreAllMocks());

it.each([
  [{}, {}],
  [{ language: 'ru' }, { languageCode: 'ru-RU' }],
  [{ gender: 'female', birthday: '05.03.1990' }, { fields: [born('1990-03-05'), gender('ж')] }],
  [{ birthday: '29.2.2000' }, { fields: [born('2000-02-29')] }],
  [{ gender: 'child', birthday: '31.02.1990' }, { fields: [] }],
  [{ gender: 'male', birthday: '1990-03-05' }, { fields: [gender('м')] }],
])('for a customer with %o, reports only the known attributes', (fields, attributes) => {
  expect(NotificationServiceModel.composeAttributesByUserData({ ...nobody, ...fields })).toStrictEqual(attributes);
});

it('sends the new language or gender of a customer or guest to the marketing service, but not "child"', async () => {
  await NotificationServiceModel.setUserLanguage(7, 'ru');
  await NotificationServiceModel.setUserGender(null, 'female');
  await NotificationServiceModel.setUserGender(7, 'child');

  expect(records.map(({ data }) => data)).toEqual([
    { externalUserId: '7', user: { userAttributes: { languageCode: 'ru-RU' } } },
    { fields: [gender('ж')] },
  ]);
});

it('logs the names of the attributes that the service did not accept, but not their values', async () => {
  const info = vi.spyOn(logger, 'info').mockReturnValue(undefined);
  vi.spyOn(marketing, 'setUserAttributes').mockRejectedValue(new Error('away'));

  await NotificationServiceModel.setAuthorizedUserAttributes(7, { firstName: 'Олена' });

  expect(info.mock.calls).toMatchObject([[expect.any(String), { userId: 7, userAttributes: ['firstName'] }]]);
});
