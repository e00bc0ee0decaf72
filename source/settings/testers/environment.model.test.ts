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

it('leaves a session on one server, and finds it again on the way back', async () => {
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
  'stays where it is if the phone refuses %s',
  async (key) => {
    kept.set('protected.PHPSESSID', '"prod"').set('protected.USER_TEMP_STAGE_TOKEN', '"staged"');
    refusedKey = key;
    await expect(
      changeEnvironment({ from: 'production', to: 'stage', token: 'prod', savedToken: 'staged' }),
    ).rejects.toThrow();
    expect(await readEnvironment()).toBe('production');
    // Where even the way back is refused, the next start is a guest's.
    expect(kept.get('protected.PHPSESSID')).toBe(refusedKey === 'env' ? undefined : '"prod"');
  },
);
