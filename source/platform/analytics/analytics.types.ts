const analyticsOperations = [
  'logAddToCart',
  'logAddToWishlist',
  'logEvent',
  'logPurchase',
  'logRemoveFromCart',
  'logScreenView',
  'logSignUp',
  'logViewCart',
  'logViewItem',
  'logViewItemList',
  'logViewPromotion',
  'logViewSearchResults',
  'setUserId',
] as const;
export type AnalyticsOperation = (typeof analyticsOperations)[number];

export type Analytics = {
  /** Calls the service's operation of that name with what it takes; fails if it has none. */
  call(operation: string, ...given: unknown[]): Promise<void>;
  /** The service's id of this installation. */
  getAppInstanceId(): Promise<string | null>;
};

export const isAnalyticsOperation = (name: string): name is AnalyticsOperation =>
  (analyticsOperations as readonly string[]).includes(name);
