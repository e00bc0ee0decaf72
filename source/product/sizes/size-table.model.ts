import type { SizesGrid } from '../../catalog-data/sizes/sizes-grid.schema';
import type { SizeOption } from './size-option.types';

const NOTHING = '-';

/** A row of the size table: a size, its names in other standards and its description. */
export function getSizeRow({ label, value }: Pick<SizeOption, 'label' | 'value'>, grid: SizesGrid | null) {
  // The descriptions may be an array, whose indexes can be read like the keys of a record.
  const find = (column: object | undefined) =>
    (column as Record<string, string | null> | undefined)?.[value] ?? NOTHING;
  return {
    label: label || NOTHING,
    standard: find(grid?.intersections),
    euro: find(grid?.intersectionsEuro),
    description: find(grid?.description),
  };
}
