import { FILTERS_ORDER } from '../../catalog-data/filter/filter-query.model';
import type { ManualSize } from '../../catalog-data/sizes/sizes-grid.schema';
import type { ProductListParams } from '../../catalog/catalog.routes';
import { capitalizeFirstLetter } from '../../components/text/text.helpers';
import type { CatalogueGender } from '../../core/user/user.constants';
import type { OutletItem } from '../home.schema';

export type OutletSection = {
  id: number;
  title: string;
  /** Empty for goods of no section of their own. */
  unique: string;
  /** In the shop's order; one that the order lacks is left out. */
  sizes: string[];
};

type Outlet = Partial<Record<CatalogueGender, OutletItem[]>>;

/** Those that have sizes left for the gender, as the server lists them. */
export function getOutletSections(outlet: Outlet, gender: CatalogueGender, manualSizes: ManualSize[]): OutletSection[] {
  // Several kinds of goods share the same letters.
  const order = [...new Set(manualSizes.map(({ worldSize }) => worldSize))];
  return (outlet[gender] ?? [])
    .filter(({ sizes }) => sizes.length > 0)
    .map(({ sectionId, section, title, sizes }) => {
      const offered = new Set(sizes.map(String));
      return {
        id: sectionId,
        title: capitalizeFirstLetter(title ?? ''),
        unique: section ?? '',
        sizes: order.filter((size) => offered.has(size)),
      };
    });
}

/** The outlet's goods of a section, in one size if it is named. The order of the filter's keys tells lists apart. */
export const getOutletList = (gender: CatalogueGender, section: string, size?: string): ProductListParams => ({
  outlet: true,
  newArrivals: false,
  filterParams: {
    outlet: true,
    genders: [gender],
    sections: [section],
    ...(size !== undefined && { sizes: [size] }),
    order: FILTERS_ORDER.recommended,
  },
});
