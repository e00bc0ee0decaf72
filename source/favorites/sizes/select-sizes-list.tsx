import type { FavoriteProduct } from '../../catalog-data/favorites/favorite-products.schema';
import { useFullProductName } from '../../catalog-data/products/use-full-product-name';
import { useSectionsContext } from '../../catalog-data/sections/sections.provider';
import { useSizesGridContext } from '../../catalog-data/sizes/sizes-grid.provider';
import type { SizesGrid } from '../../catalog-data/sizes/sizes-grid.schema';
import { useStableCallback } from '../../components/use-stable-callback';
import { getProductSizes, getSizeOptions } from '../../product/page/buying/size-choice.model';
import { ProductSizesBlock } from '../../product/sizes/product-sizes.block';

type SelectSizesListBlockProps = {
  product: FavoriteProduct;
  /** Null while it loads. */
  sizesGrid: SizesGrid | null;
  selectedSizes: string[];
  /** Receives all sizes that are now chosen. */
  onSizeSelect: (sizes: string[]) => void;
};

/** All sizes of a product, of which any number can be chosen. */
export function SelectSizesListBlock({ product, sizesGrid, selectedSizes, onSizeSelect }: SelectSizesListBlockProps) {
  const sections = useSectionsContext((store) => store.sections);
  const manualSizes = useSizesGridContext((store) => store.manualSizes);
  const getFullName = useFullProductName();

  const toggle = useStableCallback((size: string) =>
    onSizeSelect(
      selectedSizes.includes(size) ? selectedSizes.filter((other) => other !== size) : [...selectedSizes, size],
    ),
  );

  return (
    <ProductSizesBlock
      sizesOptions={getSizeOptions(getProductSizes(product, sections, manualSizes), product, sizesGrid, sections)}
      selectedSizes={selectedSizes}
      onSizeSelect={toggle}
      isLoading={!sizesGrid}
      expectedCount={Object.keys(product.sizes).length}
      sizesGridId={product.sizesGridId}
      sectionId={product.sectionId}
      sex={product.sex}
      productFullName={getFullName(product)}
    />
  );
}
