import { FILTERS_ORDER } from '../../catalog-data/filter/filter-query.model';
import type { ManualSize } from '../../catalog-data/sizes/sizes-grid.schema';
import type { ProductListParams } from '../../catalog/catalog.routes';
import { capitalizeFirstLetter } from '../../components/text/text.helpers';
import type { CatalogueGender } from '../../core/user/user.constants';
import type { OutletItem } from '../home.schema';

export type OutletSection = {
  id: number;
  title: string;
  /** Empty for products without a section of their own. */
  unique: string;
  /** In the sequence of the shop's list of sizes. Sizes that are not in that list are left out. */
  sizes: string[];
};

type Outlet = Partial<Record<CatalogueGender, OutletItem[]>>;

/** Returns the sections that still have sizes for the gender, in the server's sequence. */
export function getOutletSections(outlet: Outlet, gender: CatalogueGender, manualSizes: ManualSize[]): OutletSection[] {
  // The same letter size is listed for several kinds of products.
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

/**
 * Returns the route params for the outlet's products of a section, and of one size if `size` is given. Keep the
 * sequence of the filter's keys: with another sequence, the same filter counts as a different list.
 */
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
