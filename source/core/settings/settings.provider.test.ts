import { expect, it, vi } from 'vitest';
import { createTestApp, refusal } from '../../../test-support/create-test-app';
import type { AppContext } from '../stores/app.provider';
import { createSettingsStore, isSwitchedOn } from './settings.provider';
import type { Settings } from './settings.schema';

const settings = (fields: Partial<Settings> = {}): Settings => ({
  id: 1,
  name: 'mobile',
  type: null,
  value: { exist: { outlet: true } },
  promoModalStartDate: '',
  promoModalEndDate: '',
  freeDeliverySumm: '3000',
  infoLineData: [{ id: 1, colorThemeId: 0, type: 'header', text: 'Безкоштовна доставка' }],
  ordersCancelReasons: [],
  OutletName: 'Аутлет',
  NewGoods: 'Новинки',
  monobank: { partsLimitMin: 2, partsLimitMax: 4, minAmount: 500, maxAmount: 50000, discountConstant: 0 },
  ...fields,
});

const URL = '/configuration/buttons/';
const read = (app: AppContext) => {
  const store = createSettingsStore(app);
  return { store, getSettings: store.getState().getSettings };
};

it('counts every switch as off until the server has answered', async () => {
  const app = createTestApp({ [URL]: settings() });
  const { store, getSettings } = read(app);

  expect(isSwitchedOn(store.getState().settings, 'outlet')).toBe(false);
  await getSettings();
  expect(isSwitchedOn(store.getState().settings, 'outlet')).toBe(true);
  expect(isSwitchedOn(store.getState().settings, 'monobank')).toBe(false);
  expect(app.calls.map(({ path }) => path)).toEqual([`${URL}?platform=mob`]);
});

it.each([
  ['the app is too old', refusal(4003), 'Некоректна версія додатку'],
  ['the server fails', refusal(500), 'При завантаженні даних сталася помилка. Спробуйте повторити спробу пізніше'],
  [
    'the answer lacks a required setting',
    { ...settings(), OutletName: undefined },
    'Відповідь від серверу повернула невалідні дані, спробуйте перезавантажити сторінку',
  ],
])('keeps the last valid settings if %s', async (_name, failure, message) => {
  const answer = vi.fn<() => unknown>().mockReturnValueOnce(settings()).mockReturnValueOnce(failure);
  const { store, getSettings } = read(createTestApp({ [URL]: answer }));
  await getSettings();
  const { settings: held } = store.getState();

  await expect(getSettings()).rejects.toThrow(message);
  expect(store.getState().settings).toBe(held);
});

it('keeps the objects of unchanged settings, so components that read only these are not redrawn', async () => {
  const answer = vi
    .fn<() => unknown>()
    .mockReturnValueOnce(settings())
    .mockReturnValueOnce(settings({ NewGoods: 'Нове' }));
  const { store, getSettings } = read(createTestApp({ [URL]: answer }));
  const { settings: first } = await getSettings();
  const { settings: second } = await getSettings();

  expect(second.NewGoods).toBe('Нове');
  expect(store.getState().settings).toBe(second);
  expect(second.infoLineData).toBe(first.infoLineData);
  expect(second.value).toBe(first.value);
});
