import type { SaleSet } from '../home.schema';

type SaleSetsData = Record<string, SaleSet>;
type Audience = SaleSet['genders'][number];

export const SHOW_ON = { indexPage: 'indexPage', promoPage: 'promoPage' } as const;
export const AVAILABLE_SALE_SETS_GENDERS: Audience[] = ['male', 'female', 'child', 'all'];

// Each gives ids in the order of the list; one that the map lacks passes no filter.
export const filterSaleSetsGenderList = (gender: Audience, data: SaleSetsData, list: number[]) =>
  list.filter((id) => data[id]?.genders.includes(gender));
export const filterSaleSetListBySection = (section: string, data: SaleSetsData, list: number[]) =>
  list.filter((id) => data[id]?.sections.includes(section));
export const filterPromotionIdSaleSets = (data: SaleSetsData, list: number[], promotionId: number) =>
  list.filter((id) => data[id]?.promotionId === promotionId);

/** The tiles of each audience; one for several stands under each of them. */
export const groupSaleSetsByGender = (data: SaleSetsData, list: number[]) =>
  Object.fromEntries(
    AVAILABLE_SALE_SETS_GENDERS.map((gender) => [gender, filterSaleSetsGenderList(gender, data, list)]),
  ) as Record<Audience, number[]>;
