import { expect, it, vi } from 'vitest';
import { AbortError } from '../../core/errors/errors';
import { loadReferenceData, type ReferenceLoad } from './reference-data.model';

vi.mock('../../core/errors/logger');

async function start(failures: Partial<Record<ReferenceLoad, Error>>) {
  const asked: string[] = [];
  const loads = new Proxy({} as Parameters<typeof loadReferenceData>[0], {
    get: (_, name: ReferenceLoad) => async () => {
      asked.push(name);
      if (failures[name]) throw failures[name];
    },
  });
  const markDictionariesLoaded = vi.fn();
  const toasts: string[] = [];
  const fatals = new Set<string>();
  await loadReferenceData(loads, {
    bug: (error) => toasts.push((error as Error).message),
    fatal: (error) => fatals.add((error as Error).message),
    markDictionariesLoaded,
  });
  return { asked, toasts, fatals: [...fatals], hasDictionaries: markDictionariesLoaded.mock.calls.length > 0 };
}

it('asks for each thing once, though several groups need it', async () => {
  const { asked, ...reports } = await start({});
  expect([asked.length, new Set(asked).size, reports]).toEqual([
    14,
    14,
    { toasts: [], fatals: [], hasDictionaries: true },
  ]);
});

it.each([
  [{ getTopProducts: new Error() }, true],
  [{ getProductsColors: new Error() }, false],
])('has the dictionaries in spite of %o: %s', async (failures, hasDictionaries) => {
  expect(await start(failures)).toMatchObject({ hasDictionaries });
});

it.each([
  [{ getTags: new Error('tags') }, [], ['tags']],
  [{ getBrands: new Error('brands'), getSections: new Error('sections') }, [], ['brands']],
  [{ getManualSizes: new Error('sizes') }, ['sizes'], ['sizes']],
  [{ getPromotions: new AbortError() }, [], []],
  [{ getCities: new AbortError(), getSections: new Error('sections') }, [], ['sections']],
])('reports %o', async (failures, toasts, fatals) => expect(await start(failures)).toMatchObject({ toasts, fatals }));
