import { normalizeData, pickRecords } from '../normalize-data';
import type { Shop } from './shop.schema';

type Shops = Record<string, Shop>;

export const getShopsByCityLinkUnique = (linkUnique: string, shops: Shops) =>
  normalizeData(Object.values(shops).filter(({ cityUnique }) => cityUnique === linkUnique));

export const filterWorkingShops = (shops: Shops, ids: number[]) =>
  normalizeData(pickRecords(shops, ids).filter(({ tmpClosed }) => tmpClosed === 0));

export const sortShopsList = (shops: Shops, ids: number[], direction: 'asc' | 'desc' = 'asc') =>
  pickRecords(shops, ids)
    .sort((first, second) => (first.sortOrder - second.sortOrder) * (direction === 'asc' ? 1 : -1))
    .map(({ id }) => id);

export const getShopUniqueByPoint = (shops: Shops, point: number) =>
  Object.values(shops).find(({ trpoint }) => trpoint === point)?.unique;
