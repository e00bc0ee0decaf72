import { expect, it, vi } from 'vitest';
import { createTestApp, refusal } from '../../../test-support/create-test-app';
import type { Banner } from '../home.schema';
import { createBannerStore } from './banner.provider';
import { requestBannersEarly } from './early-banners.model';

vi.mock('react-native-safe-area-context', () => ({ initialWindowMetrics: null }));
vi.mock('../../platform/views/cached-image');

const banner = (id: number): Banner => ({
  id,
  link: '/outlet/',
  name: 'Outlet',
  position: id,
  timer: 5,
  unique: 'outlet',
  mediaMobile: 'https://shop.test/img/outlet.jpg',
  mediaWeb: '',
});

it('shows what was asked for before there was a screen, and asks again only for a second load', async () => {
  const app = createTestApp({ '/banners/': [banner(2), banner(1)] });
  requestBannersEarly(app.api);
  await vi.waitFor(() => expect(createBannerStore(app).getState().bannersList).toEqual([2, 1]));

  const { getBanners } = createBannerStore(app).getState();
  await getBanners();
  expect(app.calls).toHaveLength(1);
  await getBanners();
  expect(app.calls.map(({ path }) => path)).toEqual(['/banners/?location=mobile', '/banners/?location=mobile']);
});

it('tells the first load of an early failure, and the next one asks anew', async () => {
  const answers = { '/banners/': refusal(400) as unknown };
  const app = createTestApp(answers);
  requestBannersEarly(app.api);
  const { getBanners } = createBannerStore(app).getState();
  await expect(getBanners()).rejects.toThrow('Некоректний ідентифікатор пристрою');

  answers['/banners/'] = [banner(1)];
  await expect(getBanners()).resolves.toMatchObject({ bannersList: [1] });
});
