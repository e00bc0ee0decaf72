import type { ProductFull } from '../../catalog-data/products/product.schema';

type RestInShopsModalProps = {
  product: ProductFull;
  isOpen: boolean;
  onClosed: () => void;
  selectedSize: string | null;
  isSelectedSizeAvailableOnline: boolean;
  /** The city's `linkUnique`. */
  selectedCity: string;
  setSelectedCity: (city: string) => void;
  /** Adds one piece of the chosen size without a sheet, and tells whether it is in the cart; reports its own failure. */
  addToCart: () => Promise<boolean>;
};

export const RestInShopsModal = (_props: RestInShopsModalProps) => null;
