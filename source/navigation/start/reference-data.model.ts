import { isAborted, unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import type { ToasterContext } from '../../core/toaster/toaster.provider';

const SHARED = ['getManualSizes', 'getPromotions', 'getCollections'] as const;
const CATALOGUE = [
  'getSettings',
  'getCities',
  'getBrands',
  'getSections',
  'getProductsTypes',
  ...SHARED,
  'getTopProducts',
  'getFeaturesData',
] as const;
const FILTERS = ['getSeasons', 'getMaterials', 'getTags', 'getProductsColors', ...SHARED] as const;
/** What the values of a filter are looked up in. */
const DICTIONARIES = [
  'getSections',
  'getBrands',
  'getSeasons',
  'getCollections',
  'getPromotions',
  'getMaterials',
  'getTags',
  'getProductsColors',
] as const;

type Listeners = Pick<ToasterContext, 'bug' | 'fatal'> & { markDictionariesLoaded: () => void };

export type ReferenceLoad = (typeof CATALOGUE)[number] | (typeof FILTERS)[number];

/** Runs each load once, in however many groups it stands. The first failure of a group is the group's. */
export async function loadReferenceData(
  loads: Record<ReferenceLoad, () => Promise<unknown>>,
  { bug, fatal, markDictionariesLoaded }: Listeners,
) {
  const runs: Partial<Record<ReferenceLoad, Promise<unknown>>> = {};
  const run = (name: ReferenceLoad) =>
    (runs[name] ??= loads[name]().catch((error: unknown) => {
      if (!isAborted(error)) throw error;
    }));

  const group = (name: string, members: readonly ReferenceLoad[], report: (error: unknown) => void) =>
    Promise.all(members.map(run)).catch((error) => report(unknownToError(error).setScope(`${name} [navigation]`)));

  const stopApp = (error: unknown) => {
    logger.error(error);
    fatal(error);
  };

  await Promise.all([
    group('getData', CATALOGUE, stopApp),
    group('getFilterData', FILTERS, stopApp),
    group('getDataManualSizes', ['getManualSizes'], bug),
    group('getDataPromotions', ['getPromotions'], bug),
    // The groups above tell of a failure.
    Promise.all(DICTIONARIES.map(run)).then(markDictionariesLoaded, () => {}),
  ]);
}
