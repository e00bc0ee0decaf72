import { beforeEach, expect, it, vi } from 'vitest';
import { changeEnvironment, readEnvironment, readTempTokensFromStorage } from './environment.model';

const kept = new Map<string, string>();
const phone = vi.hoisted(() => ({ refusedKey: '' }));
const refuse = (key: string) => {
  if (key === phone.refusedKey) throw new Error('No room');
};
vi.mock('../../platform/storage/storage', () => ({
  storage: {
    read: async (key: string) => kept.get(key) ?? null,
    async write(key: string, text: string) {
      refuse(key);
      kept.set(key, text);
    },
    async remove(key: string) {
      refuse(key);
      kept.delete(key);
    },
  },
}));

beforeEach(() => {
  kept.clear();
  phone.refusedKey = '';
});

it('leaves a session on one server, and finds it again on the way back', async () => {
  kept.set('PHPSESSID', '"prod"').set('skippedStorageVersion', '"1.0.0"');
  await changeEnvironment({ from: 'production', to: 'stage', token: 'prod' });
  expect(Object.fromEntries(kept)).toEqual({ env: '"stage"', USER_TEMP_PROD_TOKEN: '"prod"' });

  const { production } = await readTempTokensFromStorage();
  await changeEnvironment({ from: 'stage', to: 'production', token: 'staged', savedToken: production });
  expect([kept.get('PHPSESSID'), kept.get('USER_TEMP_STAGE_TOKEN'), await readEnvironment()]).toEqual([
    '"prod"',
    '"staged"',
    'production',
  ]);
});

it.each(['USER_TEMP_PROD_TOKEN', 'skippedStorageVersion', 'PHPSESSID', 'env'])(
  'stays where it is if the phone refuses %s',
  async (refusedKey) => {
    kept.set('PHPSESSID', '"prod"').set('USER_TEMP_STAGE_TOKEN', '"staged"');
    phone.refusedKey = refusedKey;
    await expect(
      changeEnvironment({ from: 'production', to: 'stage', token: 'prod', savedToken: 'staged' }),
    ).rejects.toThrow();
    expect(await readEnvironment()).toBe('production');
    // Where even the way back is refused, the next start is a guest's.
    expect(kept.get('PHPSESSID')).toBe(refusedKey === 'env' ? undefined : '"prod"');
  },
);
