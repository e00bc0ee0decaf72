import type { SelectOption } from '../form/order-form.schema';

type Question = { initialShopId: number | null; onSelect: (shop: SelectOption) => void };

export const useSelectShop = () => ({
  /** `initialShopId` is the chosen shop's `trpoint`. */
  navigateToSelectShop: (_question: Question) => undefined as void,
  onSelectEvent: (_shop: SelectOption) => undefined as void,
  removeAllListeners: () => undefined as void,
});
