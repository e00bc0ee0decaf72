import { expect, it } from 'vitest';
import { settingsInfoLineDataSchema } from './settings.schema';

it('refuses an info line of the server with an icon, even null, and takes a callback of null', () => {
  const line = { id: 1, colorThemeId: 0, type: 'header', callback: null };

  expect(settingsInfoLineDataSchema.safeParse(line).success).toBe(true);
  expect(settingsInfoLineDataSchema.safeParse({ ...line, icon: null }).success).toBe(false);
});
