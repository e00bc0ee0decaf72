import type { CatalogueGender } from '../../core/user/user.constants';
import type { SaleSet } from '../home.schema';
import { FORMATS } from './tile-size.model';

export type SaleSetsData = Record<string, SaleSet>;
type Audience = SaleSet['genders'][number];

export const SHOW_ON = { indexPage: 'indexPage', promoPage: 'promoPage' } as const;
export const AVAILABLE_SALE_SETS_GENDERS: Audience[] = ['male', 'female', 'child', 'all'];

// Each gives ids in the order of the list; one that the map lacks passes no filter.
export const filterSaleSetsGenderList = (gender: Audience | CatalogueGender, data: SaleSetsData, list: number[]) =>
  list.filter((id) => data[id]?.genders.some((each) => each === gender));
export const filterSaleSetListBySection = (section: string, data: SaleSetsData, list: number[]) =>
  list.filter((id) => data[id]?.sections.includes(section));
export const filterPromotionIdSaleSets = (data: SaleSetsData, list: number[], promotionId: number) =>
  list.filter((id) => data[id]?.promotionId === promotionId);

/** The tiles of each audience; one for several stands under each of them. */
export const groupSaleSetsByGender = (data: SaleSetsData, list: number[]) =>
  Object.fromEntries(
    AVAILABLE_SALE_SETS_GENDERS.map((gender) => [gender, filterSaleSetsGenderList(gender, data, list)]),
  ) as Record<Audience, number[]>;

/** What the catalogue offers a gender, in one section if it is named: first its own tiles, then those for everyone. */
export function getCatalogSaleSets(
  gender: CatalogueGender,
  section: string | undefined,
  data: SaleSetsData,
  list: number[],
) {
  const own = filterSaleSetsGenderList(gender, data, list);
  const shown = [...new Set([...own, ...filterSaleSetsGenderList('all', data, list)])];
  return section === undefined ? shown : filterSaleSetListBySection(section, data, shown);
}

/**
 * The ids of each row: a big tile alone; a middle one with another or with two small ones; small ones that are left
 * over, four at a time. A tile waits for its partners, so a later one may overtake it.
 */
export function getGroupedSaleSetsList(list: number[] = [], data: SaleSetsData = {}): number[][] {
  const groups: number[][] = [];
  const smalls: number[] = [];
  // Beside it waits one small tile at most: two would have joined it.
  let middle: number | undefined;

  for (const id of list) {
    const format = data[id]?.saleBlockFormat;
    if (format === FORMATS.big.format) groups.push([id]);
    if (format === FORMATS.middle.format) {
      if (middle !== undefined) {
        groups.push([id, middle]);
        middle = undefined;
      } else if (smalls.length > 1) groups.push([id, ...smalls.splice(0, 2)]);
      else middle = id;
    }
    if (format === FORMATS.small.format) {
      smalls.push(id);
      if (middle !== undefined && smalls.length > 1) {
        groups.push([middle, ...smalls.splice(0, 2)]);
        middle = undefined;
      }
    }
  }

  if (middle !== undefined) groups.push([middle, ...smalls.splice(0, 2)]);
  while (smalls.length > 0) groups.push(smalls.splice(0, 4));
  return groups;
}
