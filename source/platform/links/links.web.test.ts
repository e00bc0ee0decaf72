import { afterEach, expect, it, vi } from 'vitest';
import { links } from './links';

afterEach(() => void vi.unstubAllGlobals());

it('opens a web page in a tab that has no access to the app', async () => {
  const tab = { opener: 'the app', location: { replace: vi.fn() } };
  vi.stubGlobal('window', { open: () => tab });
  await links.open('https://shop.test/');
  expect(tab.location.replace).toHaveBeenCalledWith('https://shop.test/');
  expect(tab.opener).toBeNull();
});

it('opening a web page fails if the browser blocks the tab', async () => {
  vi.stubGlobal('window', { open: () => null });
  await expect(links.open('https://shop.test/')).rejects.toThrow('blocked');
});
