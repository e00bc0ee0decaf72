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
  /** A smaller text block, and no sizes. */
  isCompact?: boolean;
  /** Any published product counts as available, whatever its stock. */
  ignoresStock?: boolean;
  hidesUnavailable?: boolean;
  hasRedStrike?: boolean;
  /** Set if the card is on a product's page: a tap then opens this route on top of the page. */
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
