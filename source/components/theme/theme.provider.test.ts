import { describe, expect, it, vi } from 'vitest';
import { getAsyncStorageData } from '../../core/storage/storage';
import { storage } from '../../platform/storage/storage';
import { createThemeStore, type ThemeName } from './theme.provider';

vi.mock('react-native-safe-area-context', () => ({}));
vi.mock('../../core/errors/logger');

function start(system: ThemeName, text: string | null = null) {
  vi.spyOn(storage, 'read').mockImplementation(async () => text);
  vi.spyOn(storage, 'write').mockImplementation(async (_, written) => void (text = written));
  const { store, restore } = createThemeStore(system);
  return { theme: store.getState, restored: restore() };
}

const readStored = () => getAsyncStorageData('theme');

describe.each(['LIGHT', 'DARK'] as const)('on a phone with the %s theme', (system) => {
  const other = system === 'DARK' ? 'LIGHT' : 'DARK';

  it.each([null, '{"theme":', '{"theme":"PINK","auto":false}'])(
    'follows the phone if the stored record is %s',
    async (text) => {
      const { theme, restored } = start(system, text);
      await restored;
      expect(theme()).toMatchObject({ theme: system, auto: true, isDark: system === 'DARK' });
      expect(await storage.read('theme')).toBe(text);
    },
  );

  it.each([
    { stored: { theme: other, auto: false }, result: { theme: other, auto: false } },
    { stored: { theme: system, auto: false }, result: { theme: system, auto: false } },
    { stored: { theme: other, auto: true }, result: { theme: system, auto: true } },
  ])('starts with $result when $stored is stored', async ({ stored, result }) => {
    const { theme, restored } = start(system, JSON.stringify(stored));
    expect(theme().theme).toBe(system);
    await restored;
    expect(theme()).toMatchObject(result);
    expect(await readStored()).toEqual(result);
  });

  it('keeps the theme when auto is switched off, and follows the phone again when auto is switched on', async () => {
    const { theme, restored } = start(system);
    await restored;
    theme().toggleTheme(other);
    theme().toggleAutoTheme(false);
    expect(await readStored()).toEqual({ theme: other, auto: false });

    theme().toggleAutoTheme(true);
    expect(theme().theme).toBe(system);
    expect(await readStored()).toEqual({ theme: system, auto: true });
  });

  it('keeps a theme that is chosen while the stored record is being read', async () => {
    const { theme, restored } = start(system, JSON.stringify({ theme: system, auto: false }));
    theme().toggleTheme(other);
    await restored;
    expect(theme().theme).toBe(other);
  });
});
