import { expect, it } from 'vitest';
import { settingsInfoLineDataSchema } from './settings.schema';

it('rejects an info line that has an icon field, even if the field is null', () => {
  const line = { id: 1, colorThemeId: 0, type: 'header', callback: null };

  expect(settingsInfoLineDataSchema.safeParse(line).success).toBe(true);
  expect(settingsInfoLineDataSchema.safeParse({ ...line, icon: null }).success).toBe(false);
});
