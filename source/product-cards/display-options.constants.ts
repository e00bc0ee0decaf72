/** Where a card is shown. */
export const DISPLAY_OPTIONS = {
  default: 'default',
  'last-view': 'last-view',
  'top-sales': 'top-sales',
  catalog: 'catalog',
  capsules: 'capsules',
  search: 'search',
  cart: 'cart',
  outside: 'outside',
  favorites: 'favorites',
  product: 'product',
  'product-modal': 'product-modal',
} as const;
export type DisplayOption = keyof typeof DISPLAY_OPTIONS;

type Effects = {
  /** A lower text block and no sizes. */
  isCompact?: boolean;
  /** Being published is enough to be available, whatever the stock. */
  ignoresStock?: boolean;
  hidesUnavailable?: boolean;
  hasRedStrike?: boolean;
  /** The card stands on a product's page, and a tap lays this route over it. */
  pushes?: 'product' | 'productModal';
};

export const DISPLAY_EFFECTS: Record<DisplayOption, Effects> = {
  default: {},
  'last-view': { isCompact: true },
  'top-sales': { isCompact: true, ignoresStock: true, hasRedStrike: true },
  catalog: {},
  capsules: {},
  search: { hidesUnavailable: true },
  cart: {},
  outside: { ignoresStock: true },
  favorites: {},
  product: { pushes: 'product' },
  'product-modal': { pushes: 'productModal' },
};
