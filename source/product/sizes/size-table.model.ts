import type { SizesGrid } from '../../catalog-data/sizes/sizes-grid.schema';
import type { SizeOption } from './size-option.types';

const NOTHING = '-';

/** What a size is called elsewhere, and the note on it: a row of the size table. */
export function getSizeRow({ label, value }: Pick<SizeOption, 'label' | 'value'>, grid: SizesGrid | null) {
  // A description may come as a list, which answers to its positions just like a record.
  const find = (column: object | undefined) =>
    (column as Record<string, string | null> | undefined)?.[value] ?? NOTHING;
  return {
    label: label || NOTHING,
    standard: find(grid?.intersections),
    euro: find(grid?.intersectionsEuro),
    description: find(grid?.description),
  };
}
