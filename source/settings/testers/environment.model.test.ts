import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { changeEnvironment, readEnvironment, readTempTokensFromStorage } from './environment.model';

const kept = new Map<string, string>();
let refusedKey = '';
const refuse = (key: string) => {
  if (key === refusedKey) throw new Error('No room');
};

beforeEach(() => {
  kept.clear();
  refusedKey = '';
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem(key: string, text: string) {
      refuse(key);
      kept.set(key, text);
    },
    removeItem(key: string) {
      refuse(key);
      kept.delete(key);
    },
  });
});
afterEach(() => vi.unstubAllGlobals());

it('stores the session of one server, and restores it when the tester switches back', async () => {
  kept.set('protected.PHPSESSID', '"prod"').set('skippedStorageVersion', '"1.0.0"');
  await changeEnvironment({ from: 'production', to: 'stage', token: 'prod' });
  expect(Object.fromEntries(kept)).toEqual({ env: '"stage"', 'protected.USER_TEMP_PROD_TOKEN': '"prod"' });

  const { production } = await readTempTokensFromStorage();
  await changeEnvironment({ from: 'stage', to: 'production', token: 'staged', savedToken: production });
  expect([
    kept.get('protected.PHPSESSID'),
    kept.get('protected.USER_TEMP_STAGE_TOKEN'),
    await readEnvironment(),
  ]).toEqual(['"prod"', '"staged"', 'production']);
});

it.each(['protected.USER_TEMP_PROD_TOKEN', 'skippedStorageVersion', 'protected.PHPSESSID', 'env'])(
  'stays on the same server if the phone fails to change %s',
  async (key) => {
    kept.set('protected.PHPSESSID', '"prod"').set('protected.USER_TEMP_STAGE_TOKEN', '"staged"');
    refusedKey = key;
    await expect(
      changeEnvironment({ from: 'production', to: 'stage', token: 'prod', savedToken: 'staged' }),
    ).rejects.toThrow();
    expect(await readEnvironment()).toBe('production');
    // If the phone can't change `env`, restoring the old server fails too. The app then restores no token, so the next
    // start is without a session.
    expect(kept.get('protected.PHPSESSID')).toBe(refusedKey === 'env' ? undefined : '"prod"');
  },
);
