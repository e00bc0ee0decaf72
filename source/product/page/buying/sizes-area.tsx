import type { ProductFull } from '../../../catalog-data/products/product.schema';
import { useFullProductName } from '../../../catalog-data/products/use-full-product-name';
import { LoadFailedBlock } from '../../../components/loading/load-failed.block';
import { useLocalesContext } from '../../../core/languages/locales.provider';
import { ProductSizesBlock } from '../../sizes/product-sizes.block';
import type { SizeOption } from '../../sizes/size-option.types';
import type { SizesGridAnswer } from '../../sizes/use-sizes-grid';
import { useProductPage } from '../product-page.provider';

type SizesAreaProps = {
  product: ProductFull;
  sizesOptions: SizeOption[];
  grid: SizesGridAnswer;
  onRetry: () => unknown;
  onSizeSelect: (size: string) => void;
};

export function SizesArea({ product, sizesOptions, grid, onRetry, onSizeSelect }: SizesAreaProps) {
  const { i18n } = useLocalesContext();
  const selectedSize = useProductPage((store) => store.selectedSize);
  const getFullName = useFullProductName();
  const { sizesGridId, sectionId, sex } = product;

  if (grid.error) {
    return (
      <LoadFailedBlock
        error={grid.error}
        isLoading={grid.isLoading}
        onRetry={onRetry}
        retryText={i18n._('nuijKr') /* Оновити */}
      />
    );
  }
  return (
    <ProductSizesBlock
      sizesOptions={sizesOptions}
      selectedSize={selectedSize}
      onSizeSelect={onSizeSelect}
      isLoading={!grid.sizesGrid}
      expectedCount={Object.keys(product.sizes).length}
      sizesGridId={sizesGridId}
      sectionId={sectionId}
      sex={sex}
      productFullName={getFullName(product)}
    />
  );
}
