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
  const toasts: string[] = [];
  const fatals = new Set<string>();
  await loadReferenceData(loads, {
    bug: (error) => toasts.push((error as Error).message),
    fatal: (error) => fatals.add((error as Error).message),
  });
  return { asked, toasts, fatals: [...fatals] };
}

it('asks for each thing once, though several groups need it', async () => {
  const { asked, ...reports } = await start({});
  expect([asked.length, new Set(asked).size, reports]).toEqual([14, 14, { toasts: [], fatals: [] }]);
});

it.each([
  [{ getTags: new Error('tags') }, [], ['tags']],
  [{ getBrands: new Error('brands'), getSections: new Error('sections') }, [], ['brands']],
  [{ getManualSizes: new Error('sizes') }, ['sizes'], ['sizes']],
  [{ getPromotions: new AbortError() }, [], []],
  [{ getCities: new AbortError(), getSections: new Error('sections') }, [], ['sections']],
])('reports %o', async (failures, toasts, fatals) => expect(await start(failures)).toMatchObject({ toasts, fatals }));
