export const CURRENCY = 'UAH';

// The names of the analytics service's operations.
export const LOG_VIEW_ITEM_LIST = 'logViewItemList';
export const LOG_VIEW_ITEM = 'logViewItem';
export const LOG_ADD_TO_CART = 'logAddToCart';
export const LOG_REMOVE_FROM_CART = 'logRemoveFromCart';
export const LOG_VIEW_CART = 'logViewCart';
export const LOG_ADD_TO_WISHLIST = 'logAddToWishlist';
export const LOG_VIEW_PROMOTION = 'logViewPromotion';
export const LOG_VIEW_SEARCH_RESULTS = 'logViewSearchResults';
export const LOG_SIGN_UP = 'logSignUp';
export const SET_USER_ID = 'setUserId';
export const LOG_PURCHASE = 'logPurchase';
export const LOG_SCREEN_VIEW = 'logScreenView';
export const LOG_CUSTOM_EVENT = 'logEvent';

export const BARCODE_SCANNER_VIEW_EVENT = 'scanner_barcode_view';
export const BARCODE_SCANNER_CLICK_EVENT = 'scanner_barcode_click';
export const SCANNED_BARCODE_PRODUCT_VIEW_EVENT = 'scanned_barcode_product_view';

export type AnalyticsItem = {
  /** The articul. Like the name, it is missing in a cart line whose product has not loaded. */
  item_id?: string;
  item_name?: string;
  /** The brand's slug. */
  item_brand: string;
  /** The section's id. */
  item_category: string;
  quantity: number;
};

export type GoodsEvent = { currency: typeof CURRENCY; value: number; items: AnalyticsItem[] };

/** The parameters of the analytics service's operations. */
export type AnalyticsEvents = {
  [LOG_VIEW_ITEM_LIST]: { item_list_name: string; items: AnalyticsItem[] };
  [LOG_VIEW_ITEM]: GoodsEvent;
  [LOG_ADD_TO_CART]: GoodsEvent;
  [LOG_REMOVE_FROM_CART]: GoodsEvent;
  [LOG_VIEW_CART]: GoodsEvent;
  [LOG_ADD_TO_WISHLIST]: GoodsEvent;
  [LOG_VIEW_PROMOTION]: { creative_name: string; creative_slot: string; promotion_id: string; promotion_name: string };
  [LOG_VIEW_SEARCH_RESULTS]: { search_term: string };
  [LOG_SIGN_UP]: { method: 'Phone' | 'Google' | 'Apple' };
  [SET_USER_ID]: string;
  [LOG_PURCHASE]: Omit<GoodsEvent, 'items'> & { coupon: string; items: (AnalyticsItem & { price: number })[] };
  [LOG_SCREEN_VIEW]: { screen_name: string; screen_class: string };
};

/** The parameters of each custom event. */
export type CustomAnalyticsEvents = {
  [BARCODE_SCANNER_VIEW_EVENT]: Record<string, never>;
  [BARCODE_SCANNER_CLICK_EVENT]: Record<string, never>;
  /** Unknown values are empty strings. */
  [SCANNED_BARCODE_PRODUCT_VIEW_EVENT]: {
    item_articul: string;
    item_id: number | '';
    item_section_id: string;
    item_price: number | '';
    currency: typeof CURRENCY;
  };
};
