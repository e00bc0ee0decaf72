import type { CatalogueGender } from '../../core/user/user.constants';
import type { SaleSet } from '../home.schema';
import { FORMATS } from './tile-size.model';

export type SaleSetsData = Record<string, SaleSet>;
type Audience = SaleSet['genders'][number];

export const SHOW_ON = { indexPage: 'indexPage', promoPage: 'promoPage' } as const;
export const AVAILABLE_SALE_SETS_GENDERS: Audience[] = ['male', 'female', 'child', 'all'];

// Each of these filters keeps the sequence of `list`, and drops ids that are missing in `data`.
export const filterSaleSetsGenderList = (gender: Audience | CatalogueGender, data: SaleSetsData, list: number[]) =>
  list.filter((id) => data[id]?.genders.some((each) => each === gender));
export const filterSaleSetListBySection = (section: string, data: SaleSetsData, list: number[]) =>
  list.filter((id) => data[id]?.sections.includes(section));
export const filterPromotionIdSaleSets = (data: SaleSetsData, list: number[], promotionId: number) =>
  list.filter((id) => data[id]?.promotionId === promotionId);

/** Groups the tiles by gender. A tile for several genders is in each of their groups. */
export const groupSaleSetsByGender = (data: SaleSetsData, list: number[]) =>
  Object.fromEntries(
    AVAILABLE_SALE_SETS_GENDERS.map((gender) => [gender, filterSaleSetsGenderList(gender, data, list)]),
  ) as Record<Audience, number[]>;

/**
 * Returns the tiles that the catalogue shows for a gender: first those for this gender, then those for everyone. If
 * `section` is given, only its tiles are returned.
 */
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
 * Returns the ids of each row. A row is a big tile, two middle-sized tiles, a middle-sized tile with two small ones, or
 * up to four of the remaining small tiles. A tile waits until its row is complete, so a later tile may be shown before
 * it.
 */
export function getGroupedSaleSetsList(list: number[] = [], data: SaleSetsData = {}): number[][] {
  const groups: number[][] = [];
  const smalls: number[] = [];
  // A middle-sized tile whose row is not complete yet. Meanwhile, `smalls` has at most one tile, because two would
  // complete the row.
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
