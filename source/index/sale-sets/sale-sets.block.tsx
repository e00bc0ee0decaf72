import type { SaleSet } from '../home.schema';

type SaleSetsBlockProps = {
  /** Ids, in the order to show. */
  list: number[] | undefined;
  data: Record<string, SaleSet> | undefined;
  isVisible: boolean;
};

/** Tiles in rows of one to four. */
export function SaleSetsBlock(_props: SaleSetsBlockProps) {
  return null;
}
