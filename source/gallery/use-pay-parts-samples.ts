import type { PayPartsProduct } from '../cart/pay-parts/pay-parts.model';
import { useFullProductName } from '../catalog-data/products/use-full-product-name';
import { useSpecialProducts } from './use-special-products';

const samples = [
  { unique: 'sale', size: '26.5', salePrice: 2850, more: '' },
  { unique: 'sale', size: '27', salePrice: 2850, more: '' },
  { unique: 'plain', size: 'M', salePrice: 1200, more: ' Thunderstorm Ultra Grip Waterproof Long Distance Edition' },
  { unique: 'new', size: '110-116', salePrice: 69_990, more: '' },
];

/** What a cart would offer to be paid in parts: a product in two sizes, a long name, a high price. */
export function usePayPartsSamples(): PayPartsProduct[] {
  const all = Object.values(useSpecialProducts().value?.productsData ?? {});
  const getFullName = useFullProductName();
  return samples.flatMap(({ unique, size, salePrice, more }) => {
    const product = all.find((each) => each.unique === unique);
    return product ? { ...product, name: getFullName(product) + more, sizes: { [size]: 1 }, salePrice } : [];
  });
}
