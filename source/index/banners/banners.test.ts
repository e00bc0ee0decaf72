import { expect, it, vi } from 'vitest';
import { createTestApp, refusal } from '../../../test-support/create-test-app';
import { getSafeAreaIndents } from '../../components/frame/use-safe-area-indents';
import { prefetchPicture } from '../../platform/views/cached-image';
import type { Banner } from '../home.schema';
import { createBannerStore } from './banner.provider';
import { getUsualHeight, toBannerPage } from './banner-page.model';
import { prefetchBanners, setPrefetchInsets } from './prefetched-banners.model';

vi.mock('react-native-safe-area-context', () => ({}));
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

it('shows prefetched banners, and sends a new request only for the second load', async () => {
  const app = createTestApp({ '/banners/': [banner(2), banner(1)] });
  prefetchBanners(app.api);
  await vi.waitFor(() => expect(createBannerStore(app).getState().bannersList).toEqual([2, 1]));

  const { getBanners } = createBannerStore(app).getState();
  await getBanners();
  expect(app.calls).toHaveLength(1);
  await getBanners();
  expect(app.calls.map(({ path }) => path)).toEqual(['/banners/?location=mobile', '/banners/?location=mobile']);
});

it("prefetches the first banner's picture at the right size, but only if the system bars' size is known", async () => {
  const load = async () => {
    const app = createTestApp({ '/banners/': [banner(1)] });
    prefetchBanners(app.api);
    await vi.waitFor(() => expect(createBannerStore(app).getState().bannersList).toEqual([1]));
  };
  await load();
  expect(prefetchPicture).not.toHaveBeenCalled();

  const insets = { top: 32, right: 0, bottom: 24, left: 0 };
  setPrefetchInsets(insets);
  await load();
  const { uri } = toBannerPage(banner(1), getUsualHeight(getSafeAreaIndents(insets).screenAvailableAreaHeight));
  expect(vi.mocked(prefetchPicture).mock.calls).toEqual([[uri]]);
});

it('if prefetching banners fails, the first load fails too, but the second load sends a new request', async () => {
  const answers = { '/banners/': refusal(400) as unknown };
  const app = createTestApp(answers);
  prefetchBanners(app.api);
  const { getBanners } = createBannerStore(app).getState();
  await expect(getBanners()).rejects.toThrow('Некоректний ідентифікатор пристрою');

  answers['/banners/'] = [banner(1)];
  await expect(getBanners()).resolves.toMatchObject({ bannersList: [1] });
});
