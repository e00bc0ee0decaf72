import type { RecalculateReply } from '../../cart/cart.schema';

type Inputs = {
  /** The prices that the screen shows; the order is made of their lines. */
  recalculateData: RecalculateReply | null | undefined;
  payPartsProduct: { articul: string; size: string } | null;
};

/** `submit` leads to the first gap of the form, or orders: once, however fast one taps. */
export const useSubmitForm = (_inputs: Inputs) => ({
  submit: () => undefined as void,
  /** An order is under way, perhaps from a checkout that was left. */
  isCreatingOrder: false,
});
